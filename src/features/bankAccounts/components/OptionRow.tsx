import { StyleSheet } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { P } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = { icon: PictureSource; title: string; arrowSize: number; line: 'above' | 'below'; onPress: () => void };

/** One way to go on. */
export const OptionRow = ({ icon, title, arrowSize, line, onPress }: Props) => (
  <Touchable aria-label={title} onPress={onPress} style={[styles.row, styles[line]]}>
    <Illustration source={icon} {...(typeof icon === 'string' && { size: 24 })} />
    <P style={styles.title}>{title}</P>
    <Icon name="arrow-right" size={arrowSize} color={colors.TEXT_GREY_LIGHT} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    ...inRow,
    gap: sizes.SPACING_S,
    width: '100%',
    paddingVertical: sizes.SPACING_BASE,
    borderColor: colors.BORDER_GREY,
  },
  above: { borderTopWidth: 1 },
  below: { borderBottomWidth: 1 },
  title: { flex: 1 },
});
