import { readRefusal } from '#/api/rest/readRefusal';
import { GRPC_ERROR_CODES } from '#/core/constants';
import type { ProductScan } from '#/features/productCard/ProductScan';
import messages from '#/i18n/messages';
import type { StatusData } from './ScannerToolkit';

const { error } = messages.app.common;

type Extra = { type: string; scanData: ProductScan };

/** What a failed scan has to say, whatever its failure looks like. */
export function ejectErrorData(data: StatusData | null) {
  // A bare text is the classifier's word, which is not for the user.
  const failure = typeof data?.errorData === 'string' ? undefined : data?.errorData;
  const { message, text, code, extra, isFinal, isUnconfirmed, isOffline, key } = readRefusal<Extra>(failure);
  return {
    /** Otherwise the failure has little to say. */
    isExplained: isFinal || isUnconfirmed,
    isOffline,
    key,
    title: message || error.title,
    // After "it may have gone through" nobody should be told to try again.
    description: isUnconfirmed ? undefined : (text ?? error.description),
    errorCode: code,
    scanData: extra.scanData,
    isUniqueQrWanted: String(extra.type).includes('scan_code_has_uniq_qr'),
    isMonthOver: code === 'scans_over_month_limit',
    areDifferentProducts: code === GRPC_ERROR_CODES.MULTI_SCAN_NOT_SAME_PRODUCT,
  };
}
