import { useState } from 'react';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { ReceiptPhotoFile } from '../../receiptsSlice';
import { useReceiptPicker } from '../../useReceiptPicker';

/** `choices` are the properties of `PhotoChoices`, which stays open when a picker gives nothing. */
export function usePhotoChoices(onFile: (file: ReceiptPhotoFile) => void) {
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  const { isTooLarge, takePhoto, ...pickers } = useReceiptPicker({ onFile, onPicked: close, closesCamera: true });

  return {
    isTooLarge,
    open() {
      setIsVisible(true);
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_TAKE_PHOTO_CASHBACK);
    },
    choices: {
      ...pickers,
      isVisible,
      close,
      takePhoto() {
        close();
        takePhoto();
      },
    },
  };
}
