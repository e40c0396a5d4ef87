import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Border } from '../layout/Border';
import { P } from '../text/Text';
import { colors, inRow } from '../theme/theme';
import type { InputWrapperProps, WrappedControlProps } from './InputWrapper';

export type InputWrapperCompactProps = Omit<InputWrapperProps, 'showFieldError'> & {
  /** The rule under the row, which shows focus and error. */
  borderEnabled?: boolean;
};

type Props = InputWrapperCompactProps & { children?: (control: WrappedControlProps) => ReactNode };

/** Label and control side by side. */
export function InputWrapperCompact({
  label,
  description: _description,
  disabled = false,
  meta = {},
  children,
  styleWrapper,
  borderEnabled = true,
  ...control
}: Props) {
  const { error, touched, active } = meta;
  return (
    <View style={[styles.wrapper, styleWrapper]}>
      <View style={styles.row}>
        <P style={styles.half}>{label}</P>
        <View style={styles.half}>
          {typeof children === 'function' && children({ 'aria-label': label, ...control, disabled, meta: { ...meta } })}
        </View>
      </View>
      {borderEnabled && <Border style={[active && styles.active, Boolean(error && touched) && styles.failed]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { width: '100%' },
  row: { ...inRow, minHeight: 48 },
  half: { flex: 1 },
  active: { backgroundColor: colors.BACKGROUND_GREEN_DARK },
  failed: { backgroundColor: colors.BRAND_RED },
});
