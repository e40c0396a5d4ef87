import { useState } from 'react';
import { navigate } from '#/core/navigation/navigationService';
import { CHALLENGE_IMAGE_LAST_CHECK } from '#/core/routes';
import messages from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { TakePhoto } from '#/ui/photo/TakePhoto';
import { ChallengeStep, StepWithoutSubject } from '../components/ChallengeStep';
import { PhotoGuidelines } from '../components/PhotoGuidelines';
import type { StepProps } from '../steps';

export function ImageUpload({ item, itemsCount = 1 }: StepProps) {
  const [showsGuidelines, setShowsGuidelines] = useState(false);
  if (!item) return <StepWithoutSubject />;

  function openGuidelines() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_CLICK_PHOTO_GUIDELINES);
    setShowsGuidelines(true);
  }

  return (
    <ChallengeStep title={messages.app.stations.createStation.header.takePhoto} subtitle={item.name}>
      <TakePhoto
        withFlashlight
        withInfoButton
        withCameraFrame
        isRoundedCorner
        cameraFrameText={item.photoOnScreenInstructions}
        onInfoButtonPress={openGuidelines}
        onNewPhoto={({ img }) => navigate(CHALLENGE_IMAGE_LAST_CHECK, { item, itemsCount, img })}
      />
      <PhotoGuidelines item={item} isVisible={showsGuidelines} onClose={() => setShowsGuidelines(false)} />
    </ChallengeStep>
  );
}
