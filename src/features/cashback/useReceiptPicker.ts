import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { back, navigate } from '#/core/navigation/navigationService';
import { RECEIPT_FORM_PHOTO } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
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

const bytesIn = (base64: string) => Math.floor((base64.length * 3) / 4) - (base64.slice(-2).split('=').length - 1);

type Options = {
  /** Gets a file that keeps within the limit. */
  onFile: (file: ReceiptPhotoFile) => void;
  /** A picker has given a file, taken or too large. */
  onPicked?: () => void;
  /** Leaves the camera screen as soon as it has a photo. */
  closesCamera?: boolean;
};

/** The three ways to a receipt's file. `isTooLarge` holds until another one is taken. */
export function useReceiptPicker({ onFile, onPicked, closesCamera }: Options) {
  const dispatch = useDispatch();
  const text = useText();
  const [isTooLarge, setIsTooLarge] = useState(false);

  function rejectIfTooLarge(uri: string, size = 0) {
    if (convertByteToMb(size) <= MAX_MB) return false;
    removePhoto(uri);
    setIsTooLarge(true);
    void AnalyticsService.sendEvent(CASHBACK_FILE_TOO_LARGE, { size });
    return true;
  }

  /** The limit is for what is sent: a photo is smaller by now than the one that was taken or chosen. */
  function take(file: ReceiptPhotoFile, event: AnalyticsEvent) {
    if (rejectIfTooLarge(file.uri, bytesIn(file.base64))) return;
    setIsTooLarge(false);
    onFile(file);
    void AnalyticsService.sendEvent(event);
  }

  function onNewPhoto({ img }: CapturedPhoto) {
    if (closesCamera) back();
    take(img, CASHBACK_TAKES_PHOTO);
  }

  // A picker that fails, or a file that can't be read, leaves all as it was.
  async function choose(
    picking: Promise<PickedFile | null>,
    read: (picked: PickedFile) => Promise<ReceiptPhotoFile>,
    event: AnalyticsEvent,
  ) {
    const picked = await picking.catch(() => null);
    if (!picked) return;
    // A document that is too large is never read.
    if (rejectIfTooLarge(picked.uri, picked.size)) return onPicked?.();
    const file = await read(picked).catch(() => null);
    if (!file) return removePhoto(picked.uri);
    onPicked?.();
    take(file, event);
  }

  /** Such as an iPhone's own format in most browsers. */
  function tellUnreadable() {
    dispatch(AppNotificationActions.addNotification({ message: text(messages.app.camera.unreadable) }));
    return null;
  }

  return {
    isTooLarge,
    takePhoto: () => navigate(RECEIPT_FORM_PHOTO, { onNewPhoto }),
    chooseFromLibrary: () =>
      choose(filePicker.pickPicture({ isWhole: true }).catch(tellUnreadable), imageToBase64, CASHBACK_PICKS_PHOTO),
    chooseFromFiles: () => choose(filePicker.pickPdf(), convertPdfToBase64, CASHBACK_PICKS_FILE),
  };
}
