import { StyleSheet, View } from 'react-native';
import { CheckBadge, FailedBadge, GreyTarget, MissionTarget } from '#/assets/illustrations/missionDrawings';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Touchable } from '#/ui/button/Touchable';
import { H4, H6 } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';
import { RewardsSummary, type RewardChips } from './RewardsSummary';

type Props = RewardChips & {
  dateText?: string;
  name: string;
  status?: string;
  missionId?: string;
  date?: string;
  isXpDisable?: boolean;
  isPointsDisable?: boolean;
  isCashDisable?: boolean;
  onItemPress: () => void;
};

/** One past mission. A failed one can't be opened. */
export function MissionHistoryComponent({ dateText, name, status, missionId, date, onItemPress, ...chips }: Props) {
  const isFailed = status === 'FAILED';
  const [Target, Badge] = isFailed ? [GreyTarget, FailedBadge] : [MissionTarget, CheckBadge];

  async function open() {
    const { isTreasure: _treasure, isXp: _xp, isPoints: _points, isCash: _cash, ...rewards } = chips;
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.USER_CLICK_MISSION, {
      missionId,
      completedDate: date,
      origin: 'history',
      status,
      rewards,
    });
    onItemPress();
  }

  return (
    <Touchable disabled={isFailed} onPress={open}>
      <H6 style={styles.date}>{dateText}</H6>
      <View style={styles.block}>
        <View>
          <Target width={34} height={34} />
          <View style={styles.badge}>
            <Badge width={24} height={24} />
          </View>
        </View>
        <H4 style={styles.name}>{name}</H4>
        <RewardsSummary isSummary missionStatus={status} {...chips} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  date: { marginLeft: 24, marginVertical: 8 },
  block: {
    ...inRow,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 24,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  badge: { position: 'absolute', top: -6, right: -8 },
  name: { flexGrow: 1, flexShrink: 0, marginHorizontal: 16 },
});
