import { StyleSheet, View } from 'react-native';
import type { CharityCampaign } from '#/api/records/charity';
import { Logo } from '#/assets/brand/Logo';
import { selectIsShowBetaDonationCampaign, selectShouldShowDonationCampaign } from '#/core/appInfo/accessLevels';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useNumberFormat } from '#/core/locale/useNumberFormat';
import { navigate } from '#/core/navigation/navigationService';
import { CHARITY_DETAILS_IMPACT, CHARITY_DETAILS_STATIONS, type CHARITY_DETAILS_DASHBOARD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { useAriaLiveOnChange } from '#/platform/screenReader';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Beta } from '#/ui/Beta';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Touchable } from '#/ui/button/Touchable';
import { VerticalBorder } from '#/ui/layout/Border';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { FN, H4, H6 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { selectCharityButtonCampaign } from '../charitiesSelectors';
import { useCampaignDonation } from '../useCampaignDonation';
import { BADGE_SIZE, DonateButton, LogoBadge, RisingHearts, ThanksBadge } from './campaignBadges';
import { CampaignProgress } from './CampaignProgress';
import { DonationSheet } from './DonationSheet';

const texts = messages.app.scannerReceipt.charityButton;

const ORIGINS: Record<string, string | undefined> = {
  [CHARITY_DETAILS_STATIONS]: 'receipt',
  [CHARITY_DETAILS_IMPACT]: 'impact',
};

type Props = {
  shouldShowCharity?: boolean;
  shouldAllowDonation?: boolean;
  /** The user's own Coins of this drop-off. */
  personalPoints?: number;
  /** The route of the campaign's details in the host's stack. */
  navigationBackScreen:
    typeof CHARITY_DETAILS_DASHBOARD | typeof CHARITY_DETAILS_IMPACT | typeof CHARITY_DETAILS_STATIONS;
};

/** The card of the running campaign. On a drop-off's receipt it offers to donate the Coins just earned. */
export function CharityButton({ shouldShowCharity, ...props }: Props) {
  const campaign = useSelect(selectCharityButtonCampaign);
  const isGranted = useSelect(selectShouldShowDonationCampaign);
  const lacksCoins = props.navigationBackScreen === CHARITY_DETAILS_STATIONS && !props.personalPoints;
  if (!shouldShowCharity || !isGranted || lacksCoins) return null;
  return campaign?.name && campaign.company?.name && campaign.active ? <Card {...props} campaign={campaign} /> : null;
}

function Card({
  campaign,
  personalPoints: points = 0,
  shouldAllowDonation,
  navigationBackScreen,
}: Props & { campaign: CharityCampaign }) {
  const text = useText();
  const format = useNumberFormat();
  const isBeta = useSelect(selectIsShowBetaDonationCampaign);
  const donation = useCampaignDonation(campaign, points);
  const live = useAriaLiveOnChange(donation.isDonated);

  const { company, goal, statistics, thumbnail_image } = campaign;
  const charityName = company?.name;
  const people = statistics?.unique_donators ?? 0;
  const isGoalReached = (statistics?.donated_points ?? 0) >= (goal ?? Infinity);

  const openDetails = () =>
    navigate(navigationBackScreen, { charityButtonCampaign: campaign, isShowBetaDonationCampaign: isBeta });

  function headline() {
    if (!shouldAllowDonation)
      return goal ? text(texts.raisingPoints, { points: format(goal), charityName }) : campaign.name;
    if (donation.isDonated)
      return text(singleOrPlural(points, texts.pointsDonatedSingle, texts.pointsDonated), { points });
    if (isGoalReached && navigationBackScreen === CHARITY_DETAILS_STATIONS) return text(texts.reachedGoal);
    return text(singleOrPlural(points, texts.titleSingle, texts.title), { points, charityName });
  }

  function badge() {
    if (donation.isDonated) return <ThanksBadge />;
    if (isGoalReached || !shouldAllowDonation) return <LogoBadge source={company?.logo?.source} />;
    return <DonateButton onPress={() => donation.setIsAsking(true)} />;
  }

  return (
    <View style={styles.frame}>
      <View style={styles.strip}>
        <H6 role="heading" style={styles.label}>
          {text(texts.label)}
        </H6>
        <Beta isVisible={isBeta} />
        <AnalyticsTouchable
          accessibilityLabel={text(messages.app.commons.navigation.help)}
          analyticsEvent={ANALYTICS_EVENTS.CHARITY_BUTTON_NAVIGATE_DETAILS}
          analyticsEventPayload={{ origin: ORIGINS[navigationBackScreen] ?? 'dashboard' }}
          onPress={openDetails}
          style={styles.help}
        >
          <Icon name="help" size={20} color={colors.MAIN_RED_400} />
        </AnalyticsTouchable>
      </View>
      <View>
        <Touchable activeOpacity={1} onPress={openDetails} style={styles.card}>
          <View style={styles.top}>
            {shouldAllowDonation && (
              <View aria-hidden style={styles.row}>
                <Logo color={colors.BRAND_GREEN_MEDIUM} width={26} height={28} />
                <VerticalBorder style={styles.rule} />
                {thumbnail_image?.source ? (
                  <Illustration source={thumbnail_image.source} resizeMode="contain" width={28} height={28} />
                ) : null}
              </View>
            )}
            <H4 aria-live={live}>{headline()}</H4>
          </View>
          <View style={styles.row}>
            <Icon name="community" size={16} color={colors.TEXT_GREY_MEDIUM} />
            <FN color={colors.TEXT_GREY_MEDIUM}>
              {people > 0
                ? text(singleOrPlural(people, texts.personDonator, texts.peopleDonators), { people })
                : text(texts.noDonators)}
            </FN>
          </View>
          <CampaignProgress campaign={campaign} />
          {donation.isDonated && <RisingHearts />}
        </Touchable>
        <View style={styles.corner}>{badge()}</View>
      </View>
      <DonationSheet donation={donation} points={points} charityName={charityName} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', padding: 2, borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_PINK },
  strip: { ...inRow, paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XS },
  label: { color: colors.MAIN_RED_400, textTransform: 'uppercase' },
  help: { marginLeft: 'auto' },
  card: {
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L - 2,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  top: { minHeight: BADGE_SIZE, gap: sizes.SPACING_XS, marginRight: BADGE_SIZE + sizes.SPACING_XS },
  row: { ...inRow, gap: sizes.SPACING_XS },
  rule: { height: 20 },
  corner: { position: 'absolute', top: sizes.SPACING_BASE, right: sizes.SPACING_BASE },
});
