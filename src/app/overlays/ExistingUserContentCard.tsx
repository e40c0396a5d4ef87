import { useDispatch } from 'react-redux';
import {
  selectAppFlyerExistingUserCampaignId,
  selectCountryCode,
  selectSelectedLanguage,
} from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn } from '#/core/user/userSelectors';
import type { ContentCard } from '#/platform/marketing';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { campaignSort, isCardFor } from '#/services/marketing/campaignCards';
import { useBrazeContentCardService } from '#/services/marketing/useBrazeContentCardService';
import { FullScreenContentCard } from '#/ui/contentCard/FullScreenContentCard';

const { APPSFLYER_CAMPAIGN_CARD } = ANALYTICS_EVENTS;

/** Shows a campaign once: when it is closed, or has nothing for this user, its id is forgotten. */
export function ExistingUserContentCard({ campaignId }: { campaignId: string }) {
  const dispatch = useDispatch();
  const country = useSelect(selectCountryCode);
  const language = useSelect(selectSelectedLanguage);
  const loaded = useBrazeContentCardService(campaignId);
  const cards = campaignSort(loaded?.filter((card) => isCardFor(card, country, language?.value)));

  function close() {
    dispatch(AppSettingsActions.setAppFlyerExistingUserCampaignId(null));
    dispatch(AppSettingsActions.setAppFlyerCampaignId(null));
  }

  useWhen(cards?.length === 0, async () => {
    const report = { onboardingCampaignTitle: 'NO_AVAILABLE_CARDS', campaignId, data: null };
    await AnalyticsService.sendEvent(APPSFLYER_CAMPAIGN_CARD, report);
    close();
  });

  const reportPage = (data: ContentCard) =>
    void AnalyticsService.sendEvent(APPSFLYER_CAMPAIGN_CARD, {
      appsFlyerCampaignTitle: data.extras.CAMPAIGN_TITLE,
      campaignId,
      pageID: data.extras.CURRENT_PAGE,
      data,
    });

  return cards?.length ? (
    <FullScreenContentCard
      isVisible
      sortCampaignCards={cards}
      onCloseButtonPress={close}
      mixpanelEventObj={reportPage}
    />
  ) : null;
}

/** The campaign that brought a signed-in user to the app. */
export function ExistingUserCampaign() {
  const campaignId = useSelect(selectAppFlyerExistingUserCampaignId);
  const isUser = useSelect(isLoggedIn);
  return isUser && campaignId ? <ExistingUserContentCard key={campaignId} campaignId={campaignId} /> : null;
}
