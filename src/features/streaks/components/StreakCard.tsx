import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TreasureChest } from '#/assets/illustrations/missionDrawings';
import { useThisMinute } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { RewardPicture } from '#/features/rewards/components/RewardPicture';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Illustration } from '#/ui/picture/Illustration';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H4, H6, Heading, P, PS } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';
import {
  getExpireText,
  getIcon,
  getInfoP,
  getInfoXTime,
  getSubTitle,
  getTitle,
  isShowInfoBox,
  progressOf,
} from '../streakFacts';
import type { StreakRecord } from '../streaksSlice';
import { ProgressStreak } from './ProgressStreak';

export function StreakCard({ streak }: { streak?: StreakRecord }) {
  const now = useThisMinute();
  const formatWarning = useInLanguage(getExpireText, now);
  const [isInfoOpen, setInfoOpen] = useState(false);
  if (!streak) return null;

  const { count, expireAt, interval } = progressOf(streak);
  const { header, body } = getInfoXTime(streak);
  const warning = formatWarning(streak.streak?.type, expireAt, count);
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <RewardPicture icon={getIcon(streak, now) || 'mission'} size={48} />
        <View style={styles.texts}>
          <H6 color={colors.TEXT_GREY_LIGHT} style={styles.kind}>
            {getSubTitle(streak)}
          </H6>
          <H4 style={styles.title}>{getTitle(streak)}</H4>
          {warning ? <PS style={styles.warning}>{warning}</PS> : null}
        </View>
      </View>
      <ProgressStreak
        streakStatus={streak.status}
        streakInRow={count}
        rewardsAfterXTimes={interval}
        openInfoXtime={() => setInfoOpen(true)}
      />
      {isShowInfoBox(streak) && (
        <InfoComponent infoIcon={streak.streak?.infoIcon?.source} infoText={getInfoP(streak)} />
      )}
      {header ? (
        <XTimeBSInfo isVisible={isInfoOpen} header={header} body={body} onClose={() => setInfoOpen(false)} />
      ) : null}
    </View>
  );
}

export const InfoComponent = ({ infoIcon, infoText }: { infoIcon?: string; infoText?: string }) => (
  <View style={styles.box}>
    <Illustration source={infoIcon || TreasureChest} width={52} height={52} />
    <PS style={styles.text}>{infoText}</PS>
  </View>
);

type Props = { isVisible: boolean; onClose: () => void; header: string; body?: string };

/** Tells what a streak's treasure day brings. */
export function XTimeBSInfo({ isVisible, onClose, header, body }: Props) {
  const text = useText();
  return (
    <DynamicModal isVisible={isVisible} showCloseButtonHeader onCloseButtonPress={onClose} onClose={onClose}>
      <View style={styles.column}>
        <Heading style={[styles.centred, styles.heading]}>{header}</Heading>
        <TreasureChest width={60} height={60} />
        <P style={styles.centred}>{body}</P>
      </View>
      <Button styleWrapper={styles.button} onPress={onClose}>
        {text(messages.app.commons.navigation.close)}
      </Button>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingTop: 16,
    paddingBottom: 8,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: '#E7E7E8',
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  header: {
    ...inRow,
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: '#E7E7E8',
  },
  texts: { flex: 1 },
  kind: { marginBottom: 4, textTransform: 'uppercase' },
  title: { lineHeight: 20 },
  warning: { fontSize: 12, lineHeight: 18, color: '#B70C2C' },
  box: {
    ...inRow,
    gap: 12,
    marginTop: 9,
    marginHorizontal: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: '#E7E7E8',
  },
  text: { flex: 1, lineHeight: 22 },
  column: { alignItems: 'center', gap: 24, marginBottom: 24, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  heading: { marginHorizontal: 20 },
  button: { backgroundColor: colors.BACKGROUND_BLACK },
});
