import { GRPC_ERROR_CODES } from '#/core/constants';
import type { ProductScan } from '#/features/productCard/ProductScan';
import messages, { type TextDescriptor } from '#/i18n/messages';
import type { StatusData } from './ScannerToolkit';

const { error } = messages.app.common;

type Text = string | TextDescriptor;

/** A rejection, as far as it says something to the user. */
type FormError = {
  errors?: {
    _error?: Text;
    errorCode?: string | null;
    errorExtra?: { text?: Text; type?: string; scanData?: ProductScan } | null;
  };
};

/** What a failed scan has to say, whatever its failure looks like. */
export function ejectErrorData(data: StatusData | null) {
  const { errors } = (data?.errorData ?? {}) as FormError;
  const { text, type, scanData } = errors?.errorExtra ?? {};
  // Some failures have no text but their code.
  const title = errors?._error === errors?.errorCode ? undefined : errors?._error;
  return {
    title: title || error.title,
    description: text || error.description,
    errorCode: errors?.errorCode,
    scanData,
    isUniqueQrWanted: String(type).includes('scan_code_has_uniq_qr'),
    isMonthOver: errors?.errorCode === 'scans_over_month_limit',
    areDifferentProducts: errors?.errorCode === GRPC_ERROR_CODES.MULTI_SCAN_NOT_SAME_PRODUCT,
  };
}
