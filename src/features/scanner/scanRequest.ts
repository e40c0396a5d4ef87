import type { PredictResult } from '#/api/proto/tobrin/mlmixer/v1/mlmixer';
import type { ScannedPackage } from './normalizeScanData';

/** A place as the service receives it. */
export type ScanLocation = { coords: { lat: number; lng: number } };

/** A photo is scanned with what the classifier saw in it in place of a code. */
export type ScannedItem = { code: string | PredictResult; code_type: string };

export type ScanRequest = {
  items: ScannedItem[];
  type: 'barcodes' | 'ml_recognition';
  /** The classifier's word for what it saw. */
  token?: string;
  /** The household bag that the packages go into; none or an empty one means the user's own. */
  groupId?: string;
  /** Found out when absent. */
  location?: ScanLocation;
  /** The same code comes several times in a row on purpose. */
  isImageRecycling?: boolean;
  /** Names the whole request in reports; the service doesn't hear of it. */
  code_type?: string;
  /** Goes along as it is. */
  [field: string]: unknown;
};

/** How long the steps of a scan took, in milliseconds. */
export type ScanMetrics = {
  permissionEnd: number;
  locationEnd: number | null;
  geoInfoEnd: number;
  responseEnd: number;
};

/** One record to show: of the package, or of several equal ones. */
export type ScanResult = ScannedPackage[] & { metrics?: ScanMetrics };

/** Words say that the code was no package; nothing, that it was scanned a moment ago. */
export type ScanAnswer = ScanResult | 'shoppingList' | 'group' | 'invalid' | 'trigger' | undefined;
