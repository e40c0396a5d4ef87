import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { IconDisc } from './IconDisc';

type Props = ComponentProps<typeof IconDisc> & {
  /** Without it there is no line. */
  text?: string | false;
  onPress?: () => void;
};

/** One thing that a partner offers. */
export function OfferLine({ text, onPress, ...disc }: Props) {
  if (!text) return null;
  const Row = onPress ? Touchable : View;
  return (
    <Row onPress={onPress} style={styles.row}>
      <IconDisc {...disc} />
      <PS color={onPress && colors.TEXT_GREEN} style={styles.text}>
        {text}
      </PS>
      {onPress && <Icon name="arrow-right" size={20} color={colors.TEXT_GREEN} />}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: sizes.SPACING_S },
  text: { flex: 1 },
});
