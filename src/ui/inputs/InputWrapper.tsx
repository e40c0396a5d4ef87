import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { FieldMeta } from '../form/fieldBinding';
import { colors, sizes } from '../theme/theme';
import { Description, Error, Label } from './FieldTexts';

export type InputWrapperProps = {
  label?: string;
  description?: string;
  disabled?: boolean;
  meta?: FieldMeta;
  styleWrapper?: StyleProp<ViewStyle>;
  /** Lets an error show its text and colour the box. */
  showFieldError?: boolean;
};

/** What a wrapper hands to its control, besides everything that it doesn't read itself. */
export type WrappedControlProps = { disabled: boolean; meta: FieldMeta; 'aria-label'?: string };

type Props = InputWrapperProps & { children?: (control: WrappedControlProps) => ReactNode };

/** Label, description, boxed control and error text, one under the other. */
export function InputWrapper({
  label,
  description,
  disabled = false,
  meta = {},
  children,
  styleWrapper,
  showFieldError,
  ...control
}: Props) {
  const { error, touched, active } = meta;
  const isFailed = Boolean(error && touched);
  const isErrorShown = isFailed && showFieldError;

  return (
    <View style={[styles.column, styleWrapper]}>
      {label ? <Label value={label} /> : null}
      {description ? <Description value={description} /> : null}
      <View
        style={[
          styles.box,
          disabled && styles.disabled,
          isErrorShown && styles.failed,
          active && !isFailed && styles.active,
        ]}
      >
        {typeof children === 'function' && children({ 'aria-label': label, ...control, disabled, meta: { ...meta } })}
      </View>
      {isErrorShown && <Error value={error as string} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'flex-start' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: 48,
    paddingHorizontal: sizes.SPACING_BASE,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.BORDER_GREY,
  },
  disabled: { backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
  failed: { borderColor: colors.BORDER_ERROR },
  active: { borderColor: colors.BACKGROUND_GREEN_DARK },
});
