import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Charity } from '#/api/records/charity';
import { DonationDrawing } from '#/assets/illustrations/moneyDrawings';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { helpButton, RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import { HighlightRow } from '#/features/coupons/components/HighlightRow';
import { RewardsContentCards } from '#/features/marketing/components/RewardsContentCards';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { P } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { isInProgress, selectCharities } from '../charitiesSelectors';
import { CharitiesActions } from '../charitiesSlice';
import { CharityCard, createOrganizationHandler } from './CharityCard';

const { donations, rewards } = messages.app;
const { main, empty } = rewards.tabs.donate;

type DeepLinkData = { organizationEmail?: string };
type Props = { isHighlight?: boolean; deepLinkData?: DeepLinkData };

const keyOf = ({ _id }: Charity) => _id;

function useSuggestOrganization() {
  const text = useText();
  return () => IntercomService.displayMessageComposer(text(donations.suggestOrgPlaceholder));
}

/** The charities that take donations: all of them, or the first few in a row. */
export const VyDonations = ({ isHighlight, deepLinkData }: Props) =>
  isHighlight ? <Row /> : <Grid deepLinkData={deepLinkData} />;

function Row() {
  const charities = useSelect(selectCharities);
  if (!charities.length) return null;
  return (
    <HighlightRow
      data={charities}
      keyExtractor={keyOf}
      renderItem={({ item }) => <CharityCard charity={item} width={167} height={192} style={styles.highlight} />}
    />
  );
}

/** Opens the charity that a link names as soon as the list has it, unless the user has gone on by then. */
function useLinkedCharity(charities: Charity[], link?: DeepLinkData) {
  const navigation = useNavigation();
  const linked = charities.find(({ email }) => email && email === link?.organizationEmail);
  const open = useEffectEvent(() => {
    if (linked && navigation.isFocused()) createOrganizationHandler(linked)();
  });
  useEffect(() => open(), [linked?._id, link]);
}

function Grid({ deepLinkData }: { deepLinkData?: DeepLinkData }) {
  const dispatch = useDispatch();
  const charities = useSelect(selectCharities);
  const isLoading = useSelect(isInProgress);
  const fetched = useFetched(CharitiesActions.getCharities, {
    actionCreator: CharitiesActions.getDonationsData,
    eachVisit: Boolean(deepLinkData), // a link may name a new one
  });
  const handleContentRefresh = () => dispatch(CharitiesActions.getDonationsData());
  const { refreshControl } = usePullToRefresh(isLoading, handleContentRefresh);
  useLinkedCharity(charities, deepLinkData);

  return (
    <FlashList
      {...drawnAtOnce}
      {...useKeptScroll('donations')}
      numColumns={2}
      data={charities}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <CharityCard
          charity={item}
          width={(windowWidth - 40) / 2}
          height={215}
          style={[styles.cell, index % 2 === 0 && styles.left]}
        />
      )}
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={refreshControl}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={Header}
      ListEmptyComponent={
        <ListPlaceholder {...fetched}>
          <Empty />
        </ListPlaceholder>
      }
      ListFooterComponent={charities.length ? Footer : null}
    />
  );
}

function Header() {
  const text = useText();
  return (
    <>
      <RewardsTabHeaderCard
        mainImage={DonationDrawing}
        title={text(main.title)}
        themeColor={colors.MAIN_RED_100}
        buttonList={[helpButton(IntercomService.openDonationArticle)]}
      />
      <RewardsContentCards place="SHOW_DONATIONS" />
    </>
  );
}

function Empty() {
  const openSuggestAnOrganization = useSuggestOrganization();
  const text = useText();
  return (
    <View style={styles.empty}>
      <P style={styles.centred}>{text(empty.text)}</P>
      <View>
        <Button size={BUTTON_SIZE_TYPES.SMALL} onPress={openSuggestAnOrganization}>
          {text(empty.button)}
        </Button>
      </View>
    </View>
  );
}

function Footer() {
  const openSuggestAnOrganization = useSuggestOrganization();
  const text = useText();
  return (
    <View style={styles.footer}>
      <Button
        variant={BUTTON_VARIANTS.SECONDARY}
        iconLeft="contact"
        analyticsEvent={ANALYTICS_EVENTS.CLICK_CHARITY_SUGGESTION}
        onPress={openSuggestAnOrganization}
      >
        {text(donations.suggestOrganization)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  highlight: { marginLeft: 4, marginRight: 4 },
  cell: { marginLeft: 4, marginBottom: 8 },
  left: { marginLeft: 16 },
  empty: { alignItems: 'center', gap: sizes.SPACING_BASE, padding: sizes.SPACING_M },
  centred: { textAlign: 'center' },
  footer: { padding: sizes.SPACING_BASE },
});
