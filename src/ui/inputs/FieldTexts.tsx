import { StyleSheet } from 'react-native';
import { H5, PS, type TextProps } from '../text/Text';
import { colors } from '../theme/theme';

type Props = TextProps & { value?: string };

export const Label = ({ value, style, ...props }: Props) => (
  <H5 {...props} style={[styles.label, style]}>
    {value}
  </H5>
);

export const Description = ({ value, style, ...props }: Props) => (
  <PS {...props} style={[styles.description, style]}>
    {value}
  </PS>
);

const ErrorText = ({ value, style, ...props }: Props) => (
  <H5 accessibilityLiveRegion="polite" {...props} style={[styles.error, style]}>
    {value}
  </H5>
);

export { ErrorText as Error };

const styles = StyleSheet.create({
  label: { width: '100%', textAlign: 'left', marginBottom: 4 },
  description: { color: colors.TEXT_GREY_LIGHT, marginBottom: 4 },
  error: { color: colors.TEXT_ERROR, marginTop: 4 },
});
