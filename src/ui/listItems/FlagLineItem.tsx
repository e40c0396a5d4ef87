import { StyleSheet, View } from 'react-native';
import { AnalyticsTouchable } from '../button/AnalyticsTouchable';
import { Border } from '../layout/Border';
import { Icon } from '../picture/Icon';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { RegionFlag } from '../picture/RegionFlag';
import { P } from '../text/Text';
import { colors, inRow, sizes } from '../theme/theme';

type Props = {
  flag?: 'us' | 'se' | 'no';
  /** Takes the flag's place. */
  image?: PictureSource;
  text?: string;
  onPress?: () => void;
  withSeparator?: boolean;
};

export function FlagLineItem({ flag, image, text, onPress, withSeparator = false }: Props) {
  const row = (
    <AnalyticsTouchable style={styles.row} onPress={onPress}>
      {image ? (
        <Illustration source={image} style={styles.picture} />
      ) : (
        flag && <RegionFlag code={flag.toUpperCase()} style={styles.picture} />
      )}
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
  row: { width: '100%', ...inRow, justifyContent: 'center', paddingVertical: sizes.SPACING_BASE },
  picture: { width: 27, height: 27 },
  text: { flex: 1, marginHorizontal: sizes.SPACING_XS },
  column: { width: '100%', alignItems: 'center' },
});
