import { StyleSheet } from 'react-native';
import { Border } from '#/ui/layout/Border';

export const BorderSeparator = () => <Border style={styles.rule} />;

const styles = StyleSheet.create({
  rule: { flex: 0, opacity: 0.5 },
});
