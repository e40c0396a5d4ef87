import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { silent } from '#/platform/screenReader';
import { H4, P } from '../text/Text';
import { colors } from '../theme/theme';

type Props = { num: number; text: string; styleWrapper?: StyleProp<ViewStyle> };

export const NumericListItem = ({ num, text, styleWrapper }: Props) => (
  <View style={[styles.row, styleWrapper]}>
    <H4 {...silent} style={styles.number}>{`0${num}.`}</H4>
    <P style={styles.text}>{text}</P>
  </View>
);

export default NumericListItem;

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'flex-start' },
  number: { marginRight: 4, color: colors.TEXT_GREEN },
  text: { flex: 1 },
});
