import { StyleSheet, View } from 'react-native';
import { TreasureChest } from '#/assets/illustrations/missionDrawings';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { H5 } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow } from '#/ui/theme/theme';
import { dayCells } from '../streakFacts';

type Props = { streakStatus?: string; streakInRow: number; rewardsAfterXTimes?: number; openInfoXtime: () => void };

export function ProgressStreak({ streakStatus, streakInRow, rewardsAfterXTimes = 0, openInfoXtime }: Props) {
  const text = useText();
  return (
    <View style={styles.row}>
      {dayCells(streakInRow, rewardsAfterXTimes, streakStatus).map(({ day, shown, isDone, isCurrent, isTreasure }) => {
        const style = [styles.cell, isTreasure && styles.treasure, isDone && styles.done, isCurrent && styles.current];
        const content = isDone ? (
          <Icon name="check" size={18} color={colors.TEXT_WHITE} />
        ) : (
          <H5 numberOfLines={1} style={styles.day}>
            {shown}
          </H5>
        );
        return isTreasure ? (
          <Touchable
            key={day}
            accessibilityLabel={`${text(messages.app.history.treasure.subtitle)} ${day}`}
            style={style}
            onPress={openInfoXtime}
          >
            {content}
            {!isDone && <TreasureChest width={20} height={20} />}
          </Touchable>
        ) : (
          <View key={day} {...silent} style={style}>
            {content}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(6), marginTop: 12, marginBottom: 4, paddingHorizontal: 16 },
  cell: {
    flexGrow: 1,
    minWidth: 22,
    height: 32,
    ...inRow,
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 32,
    borderColor: '#E7E7E8',
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  treasure: { paddingHorizontal: 4, borderColor: colors.BORDER_CONFIRM, backgroundColor: '#D3F3C3' },
  done: { paddingHorizontal: 0, borderColor: colors.TEXT_BLACK, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  current: { borderColor: colors.BORDER_CONFIRM },
  day: { fontSize: scale(14) },
});
