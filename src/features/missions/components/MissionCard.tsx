import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Hourglass } from '#/assets/illustrations/missionDrawings';
import { JOURNEY_TABS, MISSIONS_ERROR_MESSAGES } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { Icon } from '#/ui/picture/Icon';
import { FN, H4, PS } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';
import type { TaskRow } from '../taskRows';
import { ProgressBarComponent } from './ProgressBarComponent';
import { RewardsSummary } from './RewardsSummary';

type Props = {
  title: string;
  subTitle: string;
  Icon: ComponentType<{ width: number; height: number }>;
  /** "LOCKED", "WRONG_DEVICEUID", or anything else for a mission to play. */
  status?: string;
  bottomNote?: string;
  tasksList?: TaskRow[];
  isNotReady?: boolean;
  rewardScheme?: { xp?: number };
  isMissionValid?: boolean;
  handleSetActiveTabIndex?: (index: number) => void;
};

export function MissionCard({
  title,
  subTitle,
  Icon: Picture,
  status,
  bottomNote = '',
  tasksList,
  isNotReady = false,
  rewardScheme,
  isMissionValid = true,
  handleSetActiveTabIndex,
}: Props) {
  const isLocked = status === 'LOCKED';
  const isElsewhere = status === MISSIONS_ERROR_MESSAGES.WRONG_DEVICEUID;
  const color = isElsewhere ? '#B70C2C' : colors.TEXT_GREY_MEDIUM;
  const xp = rewardScheme?.xp ?? 0;

  return (
    <>
      <View style={[styles.card, isLocked && styles.locked]}>
        <View style={[styles.header, !isLocked && styles.aboveContent]}>
          <View>
            <Picture width={48} height={48} />
            {isLocked && <Icon name="lock-filled" size={14} color={colors.BACKGROUND_WHITE} style={styles.lock} />}
          </View>
          <View style={styles.texts}>
            <H4>{title}</H4>
            <View style={styles.status}>
              {!isLocked && <Icon name={isElsewhere ? 'info-filled' : 'clock'} size={14} color={color} />}
              <FN color={color} style={styles.texts}>
                {subTitle}
              </FN>
            </View>
          </View>
        </View>
        {tasksList?.map(({ name, level, total }, index) => (
          <ProgressBarComponent key={index} title={name} level={level} total={total} />
        ))}
        {isElsewhere && (
          <View style={styles.note}>
            <PS style={styles.centred}>{bottomNote}</PS>
          </View>
        )}
        {!isElsewhere && !isLocked && <RewardsSummary isTreasure isXp={xp > 0} xpCount={xp} />}
      </View>
      {isNotReady && !isMissionValid && (
        <NotReadyCard onExplore={() => handleSetActiveTabIndex?.(JOURNEY_TABS.CHALLENGES)} />
      )}
    </>
  );
}

function NotReadyCard({ onExplore }: { onExplore: () => void }) {
  const text = useText();
  const { title, body, button } = messages.app.missionsTab.notReady;
  return (
    <View style={[styles.card, styles.notReady]}>
      <View style={styles.triangle} />
      <View style={[styles.header, styles.aboveContent]}>
        <Hourglass width={72} height={72} />
        <View style={styles.texts}>
          <H4>{text(title)}</H4>
          <PS>{text(body)}</PS>
        </View>
      </View>
      <Button
        styleWrapper={styles.explore}
        activeOpacity={0.7}
        analyticsEvent={ANALYTICS_EVENTS.MISSIONS_EXPLORE}
        onPress={onExplore}
      >
        {text(button)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 8,
    borderRadius: 20,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 1px 0 rgba(0, 0, 0, 0.3)',
  },
  locked: { backgroundColor: '#BFDCB3', boxShadow: '0 -1px 0 rgba(0, 0, 0, 0.3)' },
  header: { ...inRow, gap: 16, padding: 8 },
  aboveContent: { paddingBottom: 16 },
  texts: { flex: 1 },
  status: { ...inRow, gap: 4 },
  lock: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.TEXT_GREY_MEDIUM,
  },
  note: {
    marginTop: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: colors.BACKGROUND_WARNING_LIGHT,
  },
  centred: { textAlign: 'center' },
  notReady: { marginTop: 4 },
  triangle: {
    position: 'absolute',
    top: -12,
    alignSelf: 'center',
    borderLeftWidth: 12,
    borderRightWidth: 12,
    borderBottomWidth: 16,
    borderColor: 'transparent',
    borderBottomColor: colors.BACKGROUND_WHITE,
  },
  explore: { borderRadius: 20, backgroundColor: colors.BACKGROUND_BLACK },
});
