import { StyleSheet, View } from 'react-native';
import { CheckBadge, MissionTarget } from '#/assets/illustrations/missionDrawings';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { useLastGiven } from '#/core/components/useLastGiven';
import { H2 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import type { PastMission } from '../pastMission';
import { useDayLabel } from '../useDayLabel';
import { useMissionTitle } from '../useMissionTitle';
import { ProgressBarComponent } from './ProgressBarComponent';
import { RewardsSummary } from './RewardsSummary';

type Props = { isVisible: boolean; data?: PastMission; onClose: () => void };

export function MissionHistoryBS({ isVisible, data, onClose }: Props) {
  const dayLabel = useDayLabel();
  const { missionCounter, tasks, chips, expiry } = useLastGiven(data) ?? {};
  const title = useMissionTitle()(missionCounter);
  return (
    <DynamicModal
      isVisible={isVisible}
      backdropOpacity={0.5}
      showCloseButtonHeader
      onCloseButtonPress={onClose}
      onClose={onClose}
    >
      <View style={styles.picture}>
        <MissionTarget width={80} height={80} />
        <View style={styles.badge}>
          <CheckBadge width={40} height={40} />
        </View>
      </View>
      <H2 style={styles.title}>{title}</H2>
      <View style={styles.block}>
        {tasks?.map(({ name, level, total }, index) => (
          <ProgressBarComponent key={index} title={name} level={level} total={total} />
        ))}
        <RewardsSummary {...chips} isFromHistory isPoints={chips?.pointsCount} expireDateText={dayLabel(expiry)} />
      </View>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginTop: 8 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    borderRadius: 20,
    backgroundColor: colors.BACKGROUND_BLACK,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
  },
  title: { marginVertical: 16, textAlign: 'center' },
  block: { width: '100%', marginBottom: 24 },
});
