import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { H5, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';

type Props = { xp: number; remaining: number; level: number };

/** The user's XP, and what is missing for the next level. */
export function XpLine({ xp, remaining, level }: Props) {
  const text = useText();
  return (
    <View style={styles.line}>
      <TagDrawing name="xp" style={styles.icon} />
      <H5>{`${xp} XP`}</H5>
      <PS numberOfLines={1} style={styles.missing}>
        {text(messages.app.journeyTab.levelProgress.xpLeft, { xp: remaining, level })}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  icon: { width: scale(12), height: scale(12) },
  missing: { flex: 1, fontSize: 13, textAlign: 'right' },
});
