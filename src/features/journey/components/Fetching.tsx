import { StyleSheet, View } from 'react-native';
import { Loader } from '#/ui/Loader';
import { PS } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

export const Fetching = ({ label }: { label?: string }) => (
  <View style={styles.block}>
    <Loader color={colors.TEXT_GREEN} />
    {label ? <PS>{label}</PS> : null}
  </View>
);

const styles = StyleSheet.create({
  block: { height: 55, alignItems: 'center', justifyContent: 'center', gap: 8, marginTop: '30%' },
});
