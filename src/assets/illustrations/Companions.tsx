import { StyleSheet, View } from 'react-native';
import { Flitt } from './Flitt';
import { PackageDrawing } from './PackageDrawing';

/** The mascot and its friends, side by side on whatever lies under them. */
export const Companions = () => (
  <View style={styles.row}>
    <PackageDrawing name="carton" height={72} />
    <PackageDrawing name="jar" height={42} />
    <Flitt />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
});
