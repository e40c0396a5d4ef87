import { useState } from 'react';
import { back, navigate } from '#/core/navigation/navigationService';
import { RECEIPT_FORM_PHOTO } from '#/core/routes';
import { filePicker, type PickedFile } from '#/platform/filePicker';
import { removePhoto } from '#/platform/removeDocument';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { convertByteToMb } from '#/services/deviceInfo';
import { convertPdfToBase64, imageToBase64 } from '#/ui/photo/imageToBase64';
import type { CapturedPhoto } from '#/ui/photo/useCapture';
import type { ReceiptPhotoFile } from './receiptsSlice';

const { CASHBACK_FILE_TOO_LARGE, CASHBACK_TAKES_PHOTO, CASHBACK_PICKS_PHOTO, CASHBACK_PICKS_FILE } = ANALYTICS_EVENTS;
const MAX_MB = 10;

/** The camera hands over the whole file, so its text tells its size. */
const bytesIn = (base64: string) => Math.floor((base64.length * 3) / 4) - (base64.slice(-2).split('=').length - 1);

type Options = {
  /** Gets a file that keeps within the limit. */
  onFile: (file: ReceiptPhotoFile) => void;
  /** A picker has given a file, taken or too large. */
  onPicked?: () => void;
  /** Leaves the camera screen as soon as it has a photo. */
  closesCamera?: boolean;
};

/** The three ways to a receipt's file. One that is too large is never read; `isTooLarge` holds until another is taken. */
export function useReceiptPicker({ onFile, onPicked, closesCamera }: Options) {
  const [isTooLarge, setIsTooLarge] = useState(false);

  function rejectIfTooLarge(uri: string, size = 0) {
    if (convertByteToMb(size) <= MAX_MB) return false;
    removePhoto(uri);
    setIsTooLarge(true);
    void AnalyticsService.sendEvent(CASHBACK_FILE_TOO_LARGE, { size });
    return true;
  }

  function take(file: ReceiptPhotoFile, event: AnalyticsEvent) {
    setIsTooLarge(false);
    onFile(file);
    void AnalyticsService.sendEvent(event);
  }

  function onNewPhoto({ img }: CapturedPhoto) {
    if (closesCamera) back();
    if (!rejectIfTooLarge(img.uri, bytesIn(img.base64))) take(img, CASHBACK_TAKES_PHOTO);
  }

  // A picker that fails, or a file that can't be read, leaves all as it was.
  async function choose(
    picking: Promise<PickedFile | null>,
    read: (picked: PickedFile) => Promise<ReceiptPhotoFile>,
    event: AnalyticsEvent,
  ) {
    const picked = await picking.catch(() => null);
    if (!picked) return;
    if (rejectIfTooLarge(picked.uri, picked.size)) return onPicked?.();
    const file = await read(picked).catch(() => null);
    if (!file) return removePhoto(picked.uri);
    onPicked?.();
    take(file, event);
  }

  return {
    isTooLarge,
    takePhoto: () => navigate(RECEIPT_FORM_PHOTO, { onNewPhoto }),
    chooseFromLibrary: () =>
      void choose(filePicker.pickPicture({ isWhole: true }), imageToBase64, CASHBACK_PICKS_PHOTO),
    chooseFromFiles: () => void choose(filePicker.pickPdf(), convertPdfToBase64, CASHBACK_PICKS_FILE),
  };
}
