import { AppConfig } from '#/core/config/AppConfig';
import { settings } from '#/core/config/settings';
import { APP_CHANNEL_STAGING } from '#/core/limits';
import { Api } from './Api';

const base =
  AppConfig.APP_CHANNEL === APP_CHANNEL_STAGING ? `${settings.stagingHost}/analytics` : AppConfig.API_URL_ANALYTICS;

const UPDATE_RECEIPT = '/vouchers/receipts/redeem/:receiptId/upload';

/** Where a photo of a receipt goes to create it, or to take the place of the last photo. */
export const createReceiptMLApi = () => `${base}/vouchers/receipts/redeem`;
export const updateReceiptImageMLApi = (receiptId: string) => base + Api.setPathParams(UPDATE_RECEIPT, { receiptId });

/** Where the photo of a new station's bins goes to be recognised. */
export const getMLBasedStationPrediction = () => `${base}/station_mlmixer/prediction`;
