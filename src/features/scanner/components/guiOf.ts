import { GRPC_ERROR_CODES, SCANNER_STATUSES } from '#/core/constants';
import { SCANNER_GUI_VARIANTS, type GuiVariant } from './gui/guiVariants';
import type { ScannerStatus, StatusData } from './ScannerToolkit';

const { DEFAULT, MLBUSY, MLERROR } = SCANNER_GUI_VARIANTS;

/** Failures that are about the photo, which then stays in view. */
const PHOTO_FAILURES: unknown[] = [GRPC_ERROR_CODES.NOT_FOUND, GRPC_ERROR_CODES.MULTI_SCAN_NOT_SAME_PRODUCT];

export function guiOf(status: ScannerStatus, isBarcodeless: boolean, data: StatusData | null): GuiVariant {
  if (status === SCANNER_STATUSES.BUSY) return MLBUSY;
  if (status !== SCANNER_STATUSES.SCAN_ERROR || !isBarcodeless) return DEFAULT;
  return PHOTO_FAILURES.includes(data?.code) ? MLBUSY : MLERROR;
}
