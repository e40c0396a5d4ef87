import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { H4, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { challengeOf } from '../challengeFacts';
import type { ChallengeRecord } from '../challengesSlice';
import { selectChallengesAndLotteries, type ChallengeOrLottery } from '../combinedSelectors';
import { openChallengesTab } from '../openChallengesTab';
import { useFetchedChallenges } from '../useFetchedChallenges';
import { ChallengesCard } from './ChallengesCard';
import { DashboardChallengeCard } from './DashboardChallengeCard';
import { DashboardSubTitles } from './DashboardSubTitles';
import { ListItemComponent } from './ListItemComponent';
import { LockedChallengePopup } from './LockedChallengePopup';

const { challenges: texts, trophyCase } = messages.app.dashboard;

const isFavourite = (item: ChallengeOrLottery) => challengeOf(item)?.extraInfo.isFavorit;

const favouritesFirst = (items: ChallengeOrLottery[]) => [
  ...items.filter(isFavourite).reverse(),
  ...items.filter((item) => !isFavourite(item)),
];

/** The dashboard's row of challenges and lotteries, fetched anew with each visit. */
export function Challenges() {
  const text = useText();
  const isFocused = useIsFocused();
  const items = useSelect(selectChallengesAndLotteries);
  const fetched = useFetchedChallenges(isFocused);
  const [locked, setLocked] = useState<ChallengeRecord>();
  const viewAll = text(trophyCase.viewAll);
  const count = fetched.phase === 'awaited' ? 0 : items.length;
  return (
    <View style={styles.block}>
      <DashboardSubTitles
        title={text(texts.title)}
        rightText={count ? `${viewAll} (${count})` : viewAll}
        isRightTextDisable={!count}
        onRightTextPress={openChallengesTab}
      />
      <ListItemComponent
        dataSet={favouritesFirst(items)}
        renderItem={({ item }) => <DashboardChallengeCard item={item} onLockedPress={setLocked} />}
        emptyCard={<NoMoreChallenges />}
        {...fetched}
      />
      <LockedChallengePopup challengeInfo={locked} onClose={() => setLocked(undefined)} />
    </View>
  );
}

function NoMoreChallenges() {
  const text = useText();
  return (
    <ChallengesCard isEmptyView>
      <View style={styles.empty}>
        <H4 style={styles.emptyText}>{text(texts.completedAll.titleV2)}</H4>
        <PS style={[styles.emptyText, styles.faint]}>{text(texts.completedAll.desV2)}</PS>
      </View>
    </ChallengesCard>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%' },
  empty: { flexGrow: 1, justifyContent: 'center', gap: scale(4), padding: sizes.SPACING_BASE },
  emptyText: { color: colors.TEXT_WHITE, textAlign: 'center' },
  faint: { opacity: 0.6 },
});
