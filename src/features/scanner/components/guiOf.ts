import { GRPC_ERROR_CODES, SCANNER_STATUSES } from '#/core/constants';
import { SCANNER_GUI_VARIANTS, type GuiVariant } from './gui/guiVariants';
import { ejectErrorData } from './scanError';
import type { ScannerStatus, StatusData } from './ScannerToolkit';

const { DEFAULT, MLBUSY, MLERROR } = SCANNER_GUI_VARIANTS;

/** Whether the service has looked at a photo. */
const isJudged = (data: StatusData | null) =>
  data?.code === GRPC_ERROR_CODES.NOT_FOUND || ejectErrorData(data).isExplained;

/** What stands in the camera's picture. Behind the sheet that explains a refusal there is nothing more to see. */
export function guiOf(status: ScannerStatus, isBarcodeless: boolean, data: StatusData | null): GuiVariant | undefined {
  switch (status) {
    case SCANNER_STATUSES.IDLE:
    case SCANNER_STATUSES.SCAN_SUCCESS:
      return DEFAULT;
    case SCANNER_STATUSES.BUSY:
      return MLBUSY;
    case SCANNER_STATUSES.SCAN_ERROR:
      return isBarcodeless && !isJudged(data) ? MLERROR : undefined;
  }
}
