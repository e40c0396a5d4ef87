import { StyleSheet, View, type ViewProps } from 'react-native';
import { sizes } from '#/ui/theme/theme';

export const FormColumn = (props: ViewProps) => <View {...props} style={styles.column} />;

const styles = StyleSheet.create({ column: { width: '100%', gap: sizes.SPACING_BASE } });
