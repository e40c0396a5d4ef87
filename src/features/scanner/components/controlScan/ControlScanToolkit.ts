import type { ComponentType } from 'react';
import type { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import type { ConfirmScanResult } from '../../dropOff';

export type ControlScanStatus = (typeof CONFIRM_SCAN_STATUSES)[keyof typeof CONFIRM_SCAN_STATUSES];

/** What a status has to show: the drop-off, or why there was none. */
export type ControlScanData = { scanData?: ConfirmScanResult; errorData?: unknown };

export type ControlScanToolkit = {
  goToData: ControlScanData;
  goTo: (status: ControlScanStatus, data?: ControlScanData) => void;
  isTorchOn: boolean;
  setTorch: (isOn: boolean) => void;
  /** Looks for the station again, where the screen was opened from a station search. */
  enableStationSearch?: () => void;
};

export type ControlScanOverlay = ComponentType<ControlScanToolkit>;
