import type { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import type { ConfirmScanResult } from '../../dropOff';
import type { CameraToolkit } from '../camera/BarcodeScannerStatuses';

export type ControlScanStatus = (typeof CONFIRM_SCAN_STATUSES)[keyof typeof CONFIRM_SCAN_STATUSES];

/** What a status has to show: the drop-off, or why there was none. */
export type ControlScanData = { scanData?: ConfirmScanResult; errorData?: unknown };

export type ControlScanToolkit = CameraToolkit<ControlScanStatus, ControlScanData> & {
  /** Looks for the station again, where the screen was opened from a station search. */
  enableStationSearch?: () => void;
};
