import { StyleSheet, View } from 'react-native';
import { flags } from '#/assets/flags/flags';
import { AnalyticsTouchable } from '../button/AnalyticsTouchable';
import { Border } from '../layout/Border';
import { Icon } from '../picture/Icon';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { P } from '../text/Text';
import { colors, sizes } from '../theme/theme';
import { UsFlag } from './UsFlag';

const FLAGS = { us: UsFlag, se: flags.SE, no: flags.NO };

type Props = {
  flag?: keyof typeof FLAGS;
  /** Takes the flag's place. */
  image?: PictureSource;
  text?: string;
  onPress?: () => void;
  withSeparator?: boolean;
};

export function FlagLineItem({ flag, image, text, onPress, withSeparator = false }: Props) {
  const source = image || (flag && FLAGS[flag]);
  const row = (
    <AnalyticsTouchable style={styles.row} onPress={onPress}>
      {source ? <Illustration source={source} style={styles.picture} /> : null}
      <P style={styles.text}>{text}</P>
      <Icon name="arrow-right" size={25} color={colors.TEXT_GREY_LIGHT} />
    </AnalyticsTouchable>
  );
  if (!withSeparator) return row;
  return (
    <View style={styles.column}>
      {row}
      <Border />
    </View>
  );
}
export default FlagLineItem;

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: sizes.SPACING_BASE,
  },
  picture: { width: 27, height: 27 },
  text: { flex: 1, marginHorizontal: sizes.SPACING_XS },
  column: { width: '100%', alignItems: 'center' },
});
