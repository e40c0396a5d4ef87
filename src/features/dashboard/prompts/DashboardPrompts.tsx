import { useState } from 'react';
import { selectIsAppRateModalVisible } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { AppRate } from './AppRate';
import { OnboardingCampaignModal } from './OnboardingCampaignModal';
import { useLeavingForeground, usePushPromptCheck, useRateCheck, useTrackingScreen } from './promptChecks';
import { PushNotificationsModal } from './PushNotificationsModal';
import { Index } from './RegistrationPushPrompt';

/** What the dashboard asks of the user, each at its time. A later one lies on top. */
export function DashboardPrompts() {
  const isRateCheckConcluded = useRateCheck();
  const isPushPromptDue = usePushPromptCheck(isRateCheckConcluded);
  const isRateSheetVisible = useSelect(selectIsAppRateModalVisible);
  const [isCampaignReady, setIsCampaignReady] = useState(false);
  useLeavingForeground();
  useTrackingScreen();

  return (
    <>
      <PushNotificationsModal isVisible={isPushPromptDue && !isRateSheetVisible} />
      <AppRate isVisible={Boolean(isRateSheetVisible)} />
      <Index setReadyToShowOnboardingModal={setIsCampaignReady} />
      <OnboardingCampaignModal isReadyToShowOnboardingModal={isCampaignReady} />
    </>
  );
}
