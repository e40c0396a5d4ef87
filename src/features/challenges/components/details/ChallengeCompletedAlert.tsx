import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { H4, PS } from '#/ui/text/Text';
import { inRow, sizes } from '#/ui/theme/theme';
import { STATUS_LOOKS } from '../statusLooks';

const { status } = messages.app.challenges;

/** The first whose flag is set is shown. */
const NOTICES = [
  { flag: 'isProgressPending', icon: 'reload', body: status.progressPendingDesc, ...STATUS_LOOKS.progressPending },
  { flag: 'isUnderReview', icon: 'reload', body: status.underReviewDesc, ...STATUS_LOOKS.underReview },
  { flag: 'isHidden', icon: 'eye-off', body: status.hiddenDesc, ...STATUS_LOOKS.hidden },
  { flag: 'isCantComplete', icon: 'info', body: status.cantCompleteDesc, ...STATUS_LOOKS.cantComplete },
] as const;

type Props = Partial<Record<(typeof NOTICES)[number]['flag'] | 'fromChallenges', boolean>>;

/** Explains the state that a challenge is in. */
export function ChallengeCompletedAlert({ fromChallenges, ...flags }: Props) {
  const text = useText();
  const notice = NOTICES.find(({ flag }) => flags[flag]);
  if (!fromChallenges || !notice) return null;

  const { icon, label, body, color, backgroundColor } = notice;
  return (
    <View style={[styles.box, { backgroundColor }]}>
      <View style={styles.title}>
        <Icon name={icon} size={20} color={color} />
        <H4 color={color}>{text(label)}</H4>
      </View>
      <PS color={color} style={styles.body}>
        {text(body)}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: sizes.SPACING_XXS, padding: sizes.SPACING_BASE, borderRadius: sizes.RADIUS_L },
  title: { ...inRow, gap: sizes.SPACING_XS },
  body: { textAlign: 'center' },
});
