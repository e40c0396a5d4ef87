import { GRPC_ERROR_CODES, SCANNER_STATUSES } from '#/core/constants';
import { SCANNER_GUI_VARIANTS, type GuiVariant } from './gui/guiVariants';
import type { ScannerStatus, StatusData } from './ScannerToolkit';

const { DEFAULT, MLBUSY, MLERROR } = SCANNER_GUI_VARIANTS;

/** Failures that are about the photo; all others are the service's. */
const PHOTO_FAILURES: unknown[] = [GRPC_ERROR_CODES.NOT_FOUND, GRPC_ERROR_CODES.MULTI_SCAN_NOT_SAME_PRODUCT];

/** What stands in the camera's picture. Behind the sheet that explains a refusal there is nothing more to see. */
export function guiOf(status: ScannerStatus, isBarcodeless: boolean, data: StatusData | null): GuiVariant | undefined {
  switch (status) {
    case SCANNER_STATUSES.IDLE:
    case SCANNER_STATUSES.SCAN_SUCCESS:
      return DEFAULT;
    case SCANNER_STATUSES.BUSY:
      return MLBUSY;
    case SCANNER_STATUSES.SCAN_ERROR:
      return isBarcodeless && !PHOTO_FAILURES.includes(data?.code) ? MLERROR : undefined;
  }
}
