import { StyleSheet } from 'react-native';
import { H5, type TextProps } from '../text/Text';
import { colors } from '../theme/theme';

type Props = TextProps & { error?: string };

/** Why the whole form could not be sent. */
export const FormError = ({ error, style, ...props }: Props) =>
  error ? (
    <H5 role="alert" {...props} style={[styles.error, style]}>
      {error}
    </H5>
  ) : null;

const styles = StyleSheet.create({
  error: {
    width: '100%',
    maxWidth: '100%',
    paddingVertical: 8,
    borderRadius: 4,
    color: colors.TEXT_ERROR,
  },
});
