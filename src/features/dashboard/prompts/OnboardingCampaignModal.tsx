import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { selectIsOnboardingContentCardShow } from '#/core/appInfo/accessLevels';
import {
  selectAppFlyerCampaignId,
  selectCountryCode,
  selectOnboardingRegistrationModalSeen,
  selectSelectedLanguage,
} from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { ONBOARDING_CAMPAIGN_DEFAULT } from '#/core/limits';
import { useSelect } from '#/core/store/useSelect';
import { selectSocialWasRegistered } from '#/core/user/userSelectors';
import type { ContentCard } from '#/platform/marketing';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { campaignSort, isCardFor } from '#/services/marketing/campaignCards';
import { useBrazeContentCardService } from '#/services/marketing/useBrazeContentCardService';
import { FullScreenContentCard } from '#/ui/contentCard/FullScreenContentCard';

const { ONBOARDING_CAMPAIGN_CARD } = ANALYTICS_EVENTS;

/** The cards of the campaign that brought the user, for their country and language. */
export const filterCard = (
  cards: ContentCard[] | undefined,
  campaignId: string | null | undefined,
  countryCode: string,
  language?: { value: string },
) =>
  cards?.filter(
    (card) =>
      card.extras.CAMPAIGN_TYPE === (campaignId || ONBOARDING_CAMPAIGN_DEFAULT) &&
      isCardFor(card, countryCode, language?.value),
  );

const reportPage = (data: ContentCard) =>
  void AnalyticsService.sendEvent(ONBOARDING_CAMPAIGN_CARD, {
    onboardingCampaignTitle: data.extras.CAMPAIGN_TITLE,
    onboardingCampaignType: data.extras.CAMPAIGN_TYPE,
    pageID: data.extras.CURRENT_PAGE,
    data,
  });

/** Marketing's pages for a new user, once. Whom it has none for is of the control group. */
export function OnboardingCampaignModal({ isReadyToShowOnboardingModal }: { isReadyToShowOnboardingModal: boolean }) {
  const dispatch = useDispatch();
  const loaded = useBrazeContentCardService('ONBOARDING_CAMPAIGN');
  const campaignId = useSelect(selectAppFlyerCampaignId);
  const country = useSelect(selectCountryCode);
  const language = useSelect(selectSelectedLanguage);
  const wasRegistered = useSelect(selectSocialWasRegistered);
  const isSeen = useSelect(selectOnboardingRegistrationModalSeen);
  const hasAccess = useSelect(selectIsOnboardingContentCardShow);

  const isDue = isReadyToShowOnboardingModal && !isSeen && wasRegistered && hasAccess;
  const cards = isDue ? campaignSort(filterCard(loaded, campaignId, country, language)) : undefined;

  const isControlGroup = cards?.length === 0;
  useEffect(() => {
    if (!isControlGroup) return;
    void AnalyticsService.sendEvent(ONBOARDING_CAMPAIGN_CARD, { onboardingCampaignTitle: 'CONTROL_GROUP', data: null });
    dispatch(AppSettingsActions.setOnboardingRegistrationModalSeen(true));
  }, [dispatch, isControlGroup]);

  return cards?.length ? (
    <FullScreenContentCard
      isVisible
      sortCampaignCards={cards}
      mixpanelEventObj={reportPage}
      onCloseButtonPress={() => dispatch(AppSettingsActions.setOnboardingRegistrationModalSeen(true))}
    />
  ) : null;
}
