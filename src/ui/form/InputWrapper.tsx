import type { ComponentType, ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { H5, PS, type TextProps } from '../text/Text';
import { colors, inRow, outlined, sizes } from '../theme/theme';
import type { FieldInput, FieldMeta } from './fieldBinding';

type WrapperProps = {
  label?: string;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /** The control gets it as its `style`. */
  inputStyle?: StyleProp<TextStyle>;
  /** Of the box around the control. */
  innerWrapperStyle?: StyleProp<ViewStyle>;
  input?: FieldInput;
  meta?: FieldMeta;
  showErrorText?: boolean;
  bordered?: boolean;
  description?: string;
  descriptionStyle?: StyleProp<TextStyle>;
  renderDescription?: (props: object) => ReactNode;
  /** Stands between the description and the box. */
  extraInfo?: ComponentType;
  /** Takes the right half of the label's row. */
  renderRightLabelComponent?: (props: object) => ReactNode;
  /** An error shows at once, before the field has been left. */
  errorNoTouchedNeeded?: boolean;
  disabled?: boolean;
  custom?: unknown;
};

/** What a framed field takes: the frame's properties and its control's own. */
export type FramedProps<Control = object> = WrapperProps & Omit<Control, keyof WrapperProps | 'children'>;

/** What the frame hands to the control. */
export type FramedControlProps<Control = object> = Omit<Control, keyof WrapperProps | 'children'> &
  Pick<WrapperProps, 'input' | 'label' | 'disabled'> & { style?: StyleProp<TextStyle> };

type Props<Control> = FramedProps<Control> & { children?: (control: FramedControlProps<Control>) => ReactNode };

/** Label, description, framed control and error text of a form's field. */
export function InputWrapper<Control = object>(props: Props<Control>) {
  const {
    children,
    style,
    labelStyle,
    inputStyle,
    innerWrapperStyle,
    meta: { error, touched, active } = {},
    showErrorText = true,
    bordered = true,
    description,
    descriptionStyle,
    renderDescription,
    extraInfo: ExtraInfo,
    renderRightLabelComponent,
    errorNoTouchedNeeded = false,
    custom: _custom,
    ...control
  } = props as Props<object>;
  const { label, disabled } = control;
  const labelText = label ? (
    <InputTextLabel {...silent} style={labelStyle}>
      {label}
    </InputTextLabel>
  ) : null;
  const isErrorShown = Boolean(error) && (errorNoTouchedNeeded || Boolean(touched));

  return (
    <View style={[styles.column, style]}>
      {renderRightLabelComponent ? (
        <View style={styles.row}>
          <View style={styles.half}>{labelText}</View>
          <View style={[styles.half, styles.atEnd]}>{renderRightLabelComponent(props)}</View>
        </View>
      ) : (
        labelText
      )}
      {description ? <Description style={descriptionStyle}>{description}</Description> : null}
      {renderDescription?.(props)}
      {ExtraInfo && <ExtraInfo />}
      <View
        style={[
          styles.row,
          styles.box,
          bordered && styles.bordered,
          active && styles.active,
          innerWrapperStyle,
          isErrorShown && styles.failed,
          disabled && styles.disabled,
        ]}
      >
        {typeof children === 'function' && children({ ...control, style: inputStyle } as FramedControlProps<Control>)}
      </View>
      {showErrorText && <InputTextError error={error} touched={touched} noTouchedNeeded={errorNoTouchedNeeded} />}
    </View>
  );
}

export const InputTextLabel = ({ style, ...props }: TextProps) => <H5 {...props} style={[styles.label, style]} />;

export const Description = ({ style, ...props }: TextProps) => <PS {...props} style={[styles.description, style]} />;

export const ErrorText = ({ style, ...props }: TextProps) => (
  <H5 aria-live="polite" {...props} style={[styles.error, style]} />
);

type ErrorProps = Pick<FieldMeta, 'error' | 'touched'> & { noTouchedNeeded?: boolean };

export function InputTextError({ error, touched = false, noTouchedNeeded = false }: ErrorProps) {
  const text = useText();
  if (!error || !(touched || noTouchedNeeded)) return null;
  return <ErrorText>{typeof error === 'string' ? error : text(error)}</ErrorText>;
}

const BOX_PADDING = Platform.select({
  android: { paddingHorizontal: 8, paddingVertical: 0 },
  default: { paddingHorizontal: 16, paddingVertical: 14 },
});

/** Of a text in place of an entry, for boxes of one height. */
export const LINE_HEIGHT = 20;

/** Lets the control take presses up to the edge of its box. */
export const fillBox: Pick<ViewStyle, 'alignSelf' | 'justifyContent' | 'paddingVertical' | 'marginVertical'> =
  BOX_PADDING.paddingVertical
    ? { paddingVertical: BOX_PADDING.paddingVertical, marginVertical: -BOX_PADDING.paddingVertical }
    : { alignSelf: 'stretch', justifyContent: 'center' };

/** The same at both sides, for a control without a width of its own. */
export const fillSides = {
  flexGrow: 1,
  flexShrink: 1,
  marginHorizontal: -BOX_PADDING.paddingHorizontal,
  paddingHorizontal: BOX_PADDING.paddingHorizontal,
};

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'flex-start' },
  row: { ...inRow, width: '100%' },
  half: { width: '50%' },
  atEnd: { alignItems: 'flex-end' },
  label: { width: '100%', marginBottom: 4 },
  description: { color: colors.TEXT_GREY_LIGHT, marginBottom: sizes.SPACING_XS },
  box: { ...BOX_PADDING, minHeight: 50 },
  bordered: { borderRadius: sizes.RADIUS_M, ...outlined },
  active: { borderWidth: 1, borderColor: colors.BRAND_GREEN_DARK },
  failed: { borderWidth: 1, borderColor: colors.TEXT_ERROR },
  disabled: { backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
  error: { width: '100%', marginTop: sizes.SPACING_XXS, color: colors.TEXT_ERROR },
});
