import { StyleSheet } from 'react-native';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';

/** Before the price on a button. */
export const CoinIcon = () => <TagDrawing name="points" />;

/** Before a price that the user can't pay. */
export const PaleCoinIcon = () => <TagDrawing name="points" style={styles.pale} />;

const styles = StyleSheet.create({ pale: { opacity: 0.4 } });
