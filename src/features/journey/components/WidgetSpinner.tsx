import { StyleSheet, View } from 'react-native';
import { Loader } from '#/ui/Loader';
import { colors } from '#/ui/theme/theme';

/** Keeps a widget's place in the scanner's header while it loads. */
export const WidgetSpinner = ({ minWidth }: { minWidth: number }) => (
  <View style={[styles.box, { minWidth }]}>
    <Loader color={colors.TEXT_GREEN} />
  </View>
);

const styles = StyleSheet.create({ box: { height: 36, alignItems: 'flex-start', justifyContent: 'center' } });
