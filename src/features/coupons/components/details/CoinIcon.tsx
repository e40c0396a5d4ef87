import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';

/** Before the price on a button. */
export const CoinIcon = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <TagDrawing name="points" label={useText()(messages.app.commons.curencies.points)} style={style} />
);

/** Before a price that the user can't pay. */
export const PaleCoinIcon = () => <CoinIcon style={styles.pale} />;

const styles = StyleSheet.create({ pale: { opacity: 0.4 } });
