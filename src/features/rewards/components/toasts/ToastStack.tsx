import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import { JOURNEY_STACK, TROPHY_DETAILS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isLottery } from '#/features/challenges/challengeFacts';
import { SmallReward } from '#/features/challenges/components/card/SmallReward';
import { ProgressBarWithStat } from '#/features/challenges/components/ProgressBarWithStat';
import { ProgressBarComponent } from '#/features/missions/components/ProgressBarComponent';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { LotteryTicketsCard } from '#/features/productCard/components/LotteryTicketsCard';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { H5 } from '#/ui/text/Text';
import { inRow, sizes } from '#/ui/theme/theme';
import { OVERLAY_ICON_MAP } from '../../overlayCardMaps';
import { selectDueCards, selectDueChests } from '../../rewardsSelectors';
import { RewardPicture } from '../RewardPicture';
import { Toast } from './Toast';
import { type BegunChallenge, useToasts } from './useToasts';

const MAX_AT_ONCE = 3;
const PICTURE_SIZE = 44;

const openDetails = (item: BegunChallenge) =>
  navigateAnotherStackWithParams(JOURNEY_STACK, TROPHY_DETAILS, { item, isChallenge: true });

export function ToastStack({ isHeld }: { isHeld: boolean }) {
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const { toasts, remove } = useToasts();
  const isCovered = useIsCovered();
  const cards = useSelect(selectDueCards);
  const chests = useSelect(selectDueChests);
  // Under a sheet, such as a scanned package's, they couldn't be pressed. Their time begins when it has gone.
  const shown = isHeld || isCovered || cards || chests ? [] : toasts.slice(0, MAX_AT_ONCE);

  return (
    <AccessibleView aria-live="polite" style={[styles.stack, { top: top + sizes.SPACING_XS }]}>
      {shown.map((news) =>
        'task' in news ? (
          <Toast
            key={news.key}
            picture={<RewardPicture icon={OVERLAY_ICON_MAP.MISSION} size={PICTURE_SIZE} />}
            onPress={() => dispatch(MissionsActions.showMissionBottomSheet(true))}
            onGone={() => remove(news.key)}
          >
            <View style={styles.task}>
              <ProgressBarComponent
                title={news.task.task?.title ?? ''}
                level={news.task.itemsAmount}
                total={news.task.itemsAmount}
                animated
              />
            </View>
          </Toast>
        ) : (
          <Toast
            key={news.key}
            picture={<RewardPicture icon={news.item.image?.source || OVERLAY_ICON_MAP.CHALLENGE} size={PICTURE_SIZE} />}
            onPress={() => openDetails(news.item)}
            onGone={() => remove(news.key)}
          >
            <ChallengeProgress item={news.item} />
          </Toast>
        ),
      )}
    </AccessibleView>
  );
}

function ChallengeProgress({ item }: { item: BegunChallenge }) {
  const market = useSelect(selectAppCountry);
  const name = (
    <H5 numberOfLines={2} style={styles.name}>
      {item.name}
    </H5>
  );
  return isLottery(item) ? (
    <>
      <View style={styles.row}>{name}</View>
      <LotteryTicketsCard userTickets={item.userTickets} />
    </>
  ) : (
    <>
      <View style={styles.row}>
        {name}
        <SmallReward reward={aggregateCountryBasedRewards(item.rewards, market)} />
      </View>
      <ProgressBarWithStat result={item.itemsAmount} goal={item.goal} />
    </>
  );
}

const styles = StyleSheet.create({
  stack: {
    position: 'absolute',
    right: sizes.SPACING_S,
    left: sizes.SPACING_S,
    gap: sizes.SPACING_XS,
    pointerEvents: 'box-none',
  },
  row: { ...inRow, gap: sizes.SPACING_XS },
  name: { flex: 1 },
  /** Takes back the gap that a bar leaves for the next one. */
  task: { marginBottom: -sizes.SPACING_XS },
});
