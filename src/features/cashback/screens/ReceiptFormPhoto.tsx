import { useState } from 'react';
import { TakePhoto } from '#/ui/photo/TakePhoto';
import type { CaptureProps } from '#/ui/photo/useCapture';
import { GuidelineSheet } from '../components/GuidelineSheet';

/** The camera for receipts. What follows a photo is up to the screen that opened it. */
export function ReceiptFormPhoto({ onNewPhoto }: Pick<CaptureProps, 'onNewPhoto'>) {
  const [showsGuideline, setShowsGuideline] = useState(false);
  return (
    <>
      <TakePhoto
        withFlashlight
        withInfoButton
        onInfoButtonPress={() => setShowsGuideline(true)}
        onNewPhoto={onNewPhoto}
      />
      <GuidelineSheet isVisible={showsGuideline} onClose={() => setShowsGuideline(false)} />
    </>
  );
}
