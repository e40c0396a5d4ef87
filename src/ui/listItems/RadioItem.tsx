import { StyleSheet } from 'react-native';
import { Touchable } from '../button/Touchable';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { setTestId } from '../setTestId';
import { P } from '../text/Text';
import { inRow, sizes } from '../theme/theme';
import { Radio } from './Radio';

type Props = {
  icon?: PictureSource;
  text?: string;
  selected?: boolean;
  onPress?: () => void;
};

export const RadioItem = ({ icon, text, selected, onPress }: Props) => (
  <Touchable role="radio" aria-checked={Boolean(selected)} {...setTestId(text)} onPress={onPress} style={styles.row}>
    {icon ? <Illustration source={icon} width={24} height={24} style={styles.icon} /> : null}
    {text ? (
      <P numberOfLines={1} style={styles.text}>
        {text}
      </P>
    ) : null}
    <Radio selected={selected} />
  </Touchable>
);
export default RadioItem;

const styles = StyleSheet.create({
  row: { width: '100%', ...inRow, paddingVertical: sizes.SPACING_BASE },
  icon: { maxWidth: 24, maxHeight: 24 },
  text: { flex: 1, marginLeft: sizes.SPACING_XS, marginRight: 10 },
});
