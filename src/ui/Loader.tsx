import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { phonesOnly } from '#/platform/screenReader';
import { colors } from './theme/theme';

export const Loader = (props: ActivityIndicatorProps) => (
  <ActivityIndicator
    color={colors.TEXT_WHITE}
    size="small"
    {...phonesOnly({ accessibilityLabel: props['aria-label'] })}
    {...props}
  />
);
