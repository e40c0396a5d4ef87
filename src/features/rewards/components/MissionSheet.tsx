import { StyleSheet, View } from 'react-native';
import { JOURNEY_TABS, MISSION_VALIDATION_ERRORS } from '#/core/constants';
import { formatDateMMMMD } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { useSelect } from '#/core/store/useSelect';
import { openJourneyTab } from '#/features/journey/openJourneyTab';
import { ProgressBarComponent } from '#/features/missions/components/ProgressBarComponent';
import { RewardsSummary } from '#/features/missions/components/RewardsSummary';
import {
  selectActiveMission,
  selectMissionValidation,
  selectRewardScheme,
} from '#/features/missions/missionsSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { H2, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { OVERLAY_ICON_MAP } from '../overlayCardMaps';
import { RewardPicture } from './RewardPicture';

const { commons, missions, missionsTab, scanner } = messages.app;
const { anotherDevice, notReady } = missionsTab;

const DONE_ELSEWHERE: unknown[] = [MISSION_VALIDATION_ERRORS.WRONG_OWNER, MISSION_VALIDATION_ERRORS.WRONG_DEVICEUID];

export function MissionSheet({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const text = useText();
  const formatDate = useInLanguage(formatDateMMMMD);
  const { missionCounter, expireDate, tasks = [] } = useSelect(selectActiveMission) ?? {};
  const { isMissionValid, validationError, nextMissionCounter } = useSelect(selectMissionValidation) ?? {};
  const { xp } = useSelect(selectRewardScheme) ?? {};

  const isForeign = DONE_ELSEWHERE.includes(validationError);
  const missionNum = isMissionValid || isForeign ? missionCounter : nextMissionCounter;
  const title = missionNum ? text(missions.info.title, { missionNum }) : text(missionsTab.title);
  const [reason, advice] = isForeign ? [anotherDevice.subTitle, anotherDevice.note] : [notReady.title, notReady.body];

  function openMissions() {
    onClose();
    openJourneyTab(JOURNEY_TABS.MISSIONS);
  }

  return (
    <BottomModalWithContainer isVisible={isVisible} onClose={onClose}>
      <View style={styles.column}>
        <View style={styles.head}>
          <RewardPicture icon={OVERLAY_ICON_MAP.MISSION} size={64} />
          <H2 style={styles.centred}>{title}</H2>
          <PS color={colors.TEXT_GREY_MEDIUM} style={styles.centred}>
            {isMissionValid ? `${text(scanner.missionsBS.dateText)} ${formatDate(expireDate)}` : text(reason)}
          </PS>
        </View>
        {isMissionValid ? (
          <>
            <View>
              {tasks.map(({ taskId, task, itemsAmount }) => (
                <ProgressBarComponent
                  key={taskId}
                  title={task?.title ?? ''}
                  level={itemsAmount}
                  total={task?.value ?? 0}
                />
              ))}
            </View>
            <RewardsSummary isTreasure isXp={Boolean(xp)} xpCount={xp} />
          </>
        ) : (
          <PS style={styles.centred}>{text(advice)}</PS>
        )}
        <View>
          <Button onPress={openMissions}>{text(scanner.missionsBS.button)}</Button>
          <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={onClose}>
            {text(commons.navigation.close)}
          </Button>
        </View>
      </View>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_BASE },
  head: { alignItems: 'center', gap: sizes.SPACING_XS },
  centred: { textAlign: 'center' },
});
