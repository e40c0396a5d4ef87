import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { FieldMeta } from '../form/fieldBinding';
import { InputWrapper as FormInputWrapper } from '../form/InputWrapper';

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

/** The forms' frame around a control of the kit, which takes presses on the whole of its box. */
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
  return (
    <FormInputWrapper
      label={label}
      description={description}
      disabled={disabled}
      meta={{ touched, error: showFieldError ? error : undefined, active: active && !(error && touched) }}
      style={styleWrapper}
      innerWrapperStyle={styles.box}
    >
      {() =>
        typeof children === 'function' && children({ 'aria-label': label, ...control, disabled, meta: { ...meta } })
      }
    </FormInputWrapper>
  );
}

const styles = StyleSheet.create({ box: { paddingVertical: 0 } });
