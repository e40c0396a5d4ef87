import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import type { AppNotice } from '#/core/appNotification/appNotificationSlice';
import messages, { formatMessage } from '#/i18n/messages';
import type { ScanLocation } from './scanRequest';

export type DropOffRequest = {
  /** A scanned code, which must be that of a chosen package. */
  code?: string;
  noCodeNeeded?: boolean;
  /** Found out when absent. */
  location?: ScanLocation | null;
  /** The nearest one when absent. */
  stationToRecycle?: Station;
  stationId?: string;
  /** Goes along as it is. */
  [field: string]: unknown;
};

export type ConfirmScanResult = {
  /** The packages that the station took. */
  supportedMaterialScans: ScanRecord[];
  notSupportedMaterialScans: ScanRecord[];
  /** An empty record when the service gave none. */
  receiptId: string | Record<string, never>;
};

/** Tells of a drop-off that no receipt shows. */
export const dropOffNotice = (): AppNotice => ({
  message: formatMessage(messages.app.history.elements.recycled.label),
  icon: 'check',
  link: 'history',
});
