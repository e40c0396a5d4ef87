import { useState } from 'react';
import { selectIsAppRateModalVisible } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { AppRate } from './AppRate';
import { OnboardingCampaignModal } from './OnboardingCampaignModal';
import { useIsPushPromptDue, useRatePrompt, useSwitchToPushPrompt, useTrackingPrompt } from './promptHooks';
import { PushNotificationsModal } from './PushNotificationsModal';
import { Index } from './RegistrationPushPrompt';

/** What the dashboard asks of the user, each at its time. A later one lies on top. */
export function DashboardPrompts() {
  const isRateCheckDone = useRatePrompt();
  const isPushPromptDue = useIsPushPromptDue(isRateCheckDone);
  const isRateSheetVisible = useSelect(selectIsAppRateModalVisible);
  const [isCampaignReady, setIsCampaignReady] = useState(false);
  useSwitchToPushPrompt();
  useTrackingPrompt();

  return (
    <>
      <PushNotificationsModal isVisible={isPushPromptDue && !isRateSheetVisible} />
      <AppRate isVisible={Boolean(isRateSheetVisible)} />
      <Index setReadyToShowOnboardingModal={setIsCampaignReady} />
      <OnboardingCampaignModal isReadyToShowOnboardingModal={isCampaignReady} />
    </>
  );
}
