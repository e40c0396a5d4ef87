import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { colors } from './theme/theme';

export const Loader = (props: ActivityIndicatorProps) => (
  <ActivityIndicator color={colors.TEXT_WHITE} size="small" {...props} />
);
