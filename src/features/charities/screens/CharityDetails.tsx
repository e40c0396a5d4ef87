import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CharityCampaign } from '#/api/records/charity';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { navigateByName } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import { CoverWithLogo } from '#/features/balance/components/CoverWithLogo';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { openLinkByType } from '#/services/links/openLinkByType';
import { HtmlRenderer } from '#/ui/blocks/HtmlRenderer';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { NoContentInfiniteScroll } from '#/ui/infiniteScroll/NoContentInfiniteScroll';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Icon } from '#/ui/picture/Icon';
import { H1, H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { selectCharityButtonCampaign } from '../charitiesSelectors';
import { CampaignProgress } from '../components/CampaignProgress';
import { useFetchedCampaign } from '../useFetchedCampaign';

const { app } = messages;
const { person, totalDonated, userDonation } = app.charityButton.detailScreen;

type Props = { charityButtonCampaign: CharityCampaign | undefined; isShowBetaDonationCampaign?: boolean };

/** A campaign of the charity button. The one that runs shows its latest sums. */
export function CharityDetails({ charityButtonCampaign: opened, isShowBetaDonationCampaign: isBeta }: Props) {
  const running = useSelect(selectCharityButtonCampaign);
  const campaign = running?._id === opened?._id ? running : opened;
  useFetchedCampaign();
  const text = useText();
  const navigation = useNavigation();

  useLayoutEffect(() => {
    navigation.setOptions({
      headerShown: true,
      headerLeft: () => <VyHeaderBackButton />,
      headerTitle: () => <VyHeaderTitle title={app.scannerReceipt.charityButton.label} isBetaVisible={isBeta} />,
    });
  }, [navigation, isBeta]);

  if (!campaign) return <NoContentInfiniteScroll title={text(app.history.noContent.title)} />;
  const { statistics, web_button_label: label, web_button_type: linkType, web_link_for_button: link } = campaign;
  const donors = statistics?.unique_donators ?? 0;
  const points = statistics?.my_donated_points ?? 0;

  return (
    <ScrollContainer tabIndex={0}>
      <CoverWithLogo
        cover={campaign.background_image?.source}
        logo={campaign.company?.logo?.source}
        resizeMode="cover"
        coverStyle={styles.cover}
      />
      <View style={styles.content}>
        <H1>{campaign.name}</H1>
        {donors > 0 ? (
          <PS>
            <H5>{text(singleOrPlural(donors, person, app.challenge.status.peopleNr), { peopleNr: donors })}</H5>{' '}
            {text(singleOrPlural(donors, userDonation.donatedSingle, userDonation.donated))}
          </PS>
        ) : (
          <PS>{text(totalDonated.empty)}</PS>
        )}
        <CampaignProgress campaign={campaign} />
        <View style={styles.own}>
          <Icon name="heart-filled" size={20} color={points ? colors.TEXT_ERROR : colors.MAIN_GRAY_400} />
          <PS style={styles.ownText}>
            {points
              ? text(singleOrPlural(points, totalDonated.donatedSingle, totalDonated.donated), { points })
              : text(userDonation.empty)}
          </PS>
        </View>
        <HtmlRenderer payload={campaign.long_description} />
        <Button
          isVisible={Boolean(label)}
          variant={BUTTON_VARIANTS.SECONDARY}
          iconLeft="link-out"
          iconLeftSize={25}
          analyticsEvent={ANALYTICS_EVENTS.CHARITY_BUTTON_WEBSITE}
          onPress={() => link && linkType && openLinkByType(linkType, link, { navigate: navigateByName })}
        >
          {label}
        </Button>
      </View>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  cover: { height: 170 },
  content: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
  own: {
    ...inRow,
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_BEIGE,
  },
  ownText: { flex: 1 },
});
