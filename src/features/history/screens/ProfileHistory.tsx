import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { selectIsGlobalMarket } from '#/core/appInfo/accessLevels';
import { useOnMount } from '#/core/components/useOnMount';
import { formatDateYYYY } from '#/core/dates/formatDate';
import { selectISInProggress } from '#/core/infiniteScroll/infiniteScrollSelectors';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { joinFetched, useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectUserCreationDate } from '#/core/user/userSelectors';
import { ProfileTabsEmptyComponent } from '#/features/profile/components/ProfileTabsEmptyComponent';
import messages, { useText } from '#/i18n/messages';
import { CountrySelector } from '#/ui/inputs/country/CountrySelector';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H4, PS } from '#/ui/text/Text';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import { useCurrentYear, YearSheet } from '../components/HeaderRightYear';
import { HistoryAll } from '../components/HistoryAll';
import { useHistoryEntries } from '../useHistoryEntries';

const { history, profile } = messages.app;

const FEEDS = ['historyPending', 'history'] as const;

/** The list's end brings more of the confirmed entries only, so the pending ones above them come all at once. */
const queryOf = (key: (typeof FEEDS)[number], year: string) =>
  key === 'historyPending' ? { year, limit: 1000 } : { year };

/** The history's tabs, too, empty the feeds when they close. */
const useHistoryFeed = (key: (typeof FEEDS)[number], year: string) =>
  useFetched(ISActions.getIsData, {
    key,
    actionCreator: () => ISActions.getIsData(key, queryOf(key, year)),
    isOn: useIsFocused(),
  });

/** Begins anew with each year. */
export const ProfileHistory = () => <YearsHistory key={useCurrentYear()} />;

/** A year's pending entries above its confirmed ones. */
function YearsHistory() {
  const dispatch = useDispatch();
  const text = useText();
  const currentYear = useCurrentYear();
  const [year, setYear] = useState(currentYear);
  const [isChoosing, setIsChoosing] = useState(false);
  const created = useSelect(selectUserCreationDate);
  const pending = useHistoryEntries('historyPending');
  const confirmed = useHistoryEntries('history');

  const fetched = joinFetched(useHistoryFeed('historyPending', year), useHistoryFeed('history', year));
  const isPendingLoading = useSelector(selectISInProggress('historyPending'));
  const isLoading = useSelector(selectISInProggress('history')) || isPendingLoading;

  const ofBoth = (request: typeof ISActions.getIsData | typeof ISActions.refreshIs) =>
    FEEDS.forEach((key) => dispatch(request(key, queryOf(key, year))));
  const { refreshControl } = usePullToRefresh(isLoading, () => ofBoth(ISActions.getIsData));
  const beginAnew = () => FEEDS.forEach((key) => dispatch(ISActions.cleanIs(key)));
  // What an earlier visit has left is shown, and fetched anew, unless that visit ended in another year.
  useOnMount(() => {
    if (fetched.phase !== 'ready') return;
    const isOfYear = [...pending, ...confirmed].every(({ date }) => formatDateYYYY(date) === year);
    return isOfYear ? ofBoth(ISActions.getIsData) : beginAnew();
  });

  function chooseYear(chosen: string) {
    setYear(chosen);
    beginAnew();
  }

  function content() {
    const header = <ListHeader year={year} onPress={() => setIsChoosing(true)} />;
    if (fetched.phase !== 'awaited' && (pending.length || confirmed.length)) {
      return (
        <HistoryAll
          isRequested
          year={year}
          pendingHistoryData={pending}
          refreshFunc={() => ofBoth(ISActions.refreshIs)}
          ListHeaderComponent={
            <>
              {header}
              <ListPlaceholder isSmall {...fetched} />
            </>
          }
        />
      );
    }
    const isNewUser = year === currentYear && (formatDateYYYY(created) || year) === year;
    return (
      <>
        {!isNewUser && header}
        <ScrollContainer refreshControl={refreshControl}>
          <ListPlaceholder {...fetched} loaderText={text(history.loaderText)}>
            {isNewUser ? (
              <NewUser />
            ) : (
              <EmptyState title={text(history.noContent.title)} text={text(history.noContent.text)} />
            )}
          </ListPlaceholder>
        </ScrollContainer>
      </>
    );
  }

  return (
    <View style={styles.screen}>
      <UnseenHeading title={text(history.header.title)} />
      {content()}
      <YearSheet isVisible={isChoosing} onClose={() => setIsChoosing(false)} onChange={chooseYear} />
    </View>
  );
}

export const ListHeader = ({ year, onPress }: { year: string; onPress: () => void }) => (
  <View style={styles.year}>
    <CountrySelector text={year} onPress={onPress} />
  </View>
);

function NewUser() {
  const text = useText();
  const isGlobalMarket = useSelect(selectIsGlobalMarket);
  return (
    <View style={styles.newUser}>
      <ProfileTabsEmptyComponent
        title={text(profile.history.emptyListProduct)}
        description={text(history.elements.recycled.label)}
        co2Value="14g CO₂"
        isGlobalMarket={isGlobalMarket}
      />
      <H4 style={styles.title}>{text(profile.history.nothingToSee)}</H4>
      <PS style={styles.text}>{text(profile.history.recycleProducts)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  year: {
    alignSelf: 'flex-start',
    marginTop: sizes.SPACING_BASE,
    marginLeft: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: 40,
  },
  newUser: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE },
  title: { marginTop: sizes.SPACING_M, textAlign: 'center' },
  text: { textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
});
