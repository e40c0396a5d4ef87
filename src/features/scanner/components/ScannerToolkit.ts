import type { ComponentType } from 'react';
import type { SCANNER_STATUSES } from '#/core/constants';
import type { Photo } from '#/platform/camera';
import type { ScanResult } from '../scanRequest';
import type { CameraToolkit } from './camera/BarcodeScannerStatuses';
import type { StatusMachine } from './camera/useStatusMachine';

export type ScannerStatus = (typeof SCANNER_STATUSES)[keyof typeof SCANNER_STATUSES];

/** Why a scan has failed. */
export type ScanErrorInfo = {
  /** The rejection of the scan, or the classifier's word for what is wrong with a photo. */
  errorData?: unknown;
  /** What was scanned; for a photo one of `GRPC_ERROR_CODES`. */
  code?: string | number;
  symbology?: string;
};

/** What a status shows. A successful scan may have no package to show: an invitation, for one. */
export type StatusData = ScanErrorInfo & { scanData?: ScanResult | null };

export type ScannerMachine = StatusMachine<ScannerStatus, StatusData>;

export type GoTo = ScannerMachine['goTo'];

/** All that the overlay of a status can see and do. */
export type ScannerToolkit = CameraToolkit<ScannerStatus, StatusData> & {
  /** Photo mode: for packages without a barcode. */
  isBarcodeless: boolean;
  onToggleCamera: (isBarcodeless: boolean) => void;
  /** Takes over a photo, to find out what it shows. */
  onMediaCaptured: (photo: Photo) => void;
};

export type StatusMap = Partial<Record<ScannerStatus, ComponentType<ScannerToolkit>>>;
