import type { Ref } from 'react';
import {
  StyleSheet,
  type TextInput,
  View,
  type ColorValue,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { inputTextStyle } from '../form/inputTextStyle';
import type { FieldInput, FieldMeta } from '../form/fieldBinding';
import { Icon, type IconName } from '../picture/Icon';
import { colors, font, inRow } from '../theme/theme';
import { withInputWrapper, withInputWrapperCompact } from './withInputWrapper';
import { TextBox } from './TextBox';

export type InputTextProps = TextInputProps & {
  /** Left out, this is a plain text box that its owner steers with the platform's own properties. */
  input?: FieldInput<string>;
  meta?: FieldMeta;
  disabled?: boolean;
  forwardedRef?: Ref<TextInput>;
  iconName?: IconName;
  iconColor?: ColorValue;
  wrapperStyle?: StyleProp<ViewStyle>;
  showClearButton?: boolean;
};

function cursorColor({ error, touched, active }: FieldMeta, activeColor: ColorValue = colors.TEXT_CONFIRMATION) {
  if (error && touched) return colors.TEXT_ERROR;
  return active ? activeColor : colors.TEXT_GREY_MEDIUM;
}

export function InputText({
  input = {},
  meta = {},
  disabled = false,
  style,
  forwardedRef,
  selectionColor,
  iconName,
  iconColor = colors.TEXT_GREY_LIGHT,
  wrapperStyle,
  showClearButton,
  ...props
}: InputTextProps) {
  const text = useText();
  return (
    <View style={[styles.inputContainer, wrapperStyle]}>
      {iconName && <Icon name={iconName} size={20} color={iconColor} style={styles.icon} />}
      <TextBox
        ref={forwardedRef}
        editable={!disabled}
        value={input.value}
        onChangeText={input.onChange}
        onFocus={input.onFocus}
        onBlur={input.onBlur}
        selectionColor={cursorColor(meta, selectionColor ?? undefined)}
        underlineColorAndroid="transparent"
        autoCorrect={false}
        autoCapitalize="none"
        allowFontScaling={false}
        placeholderTextColor={colors.TEXT_GREY_LIGHT}
        {...props}
        style={[styles.input, disabled && styles.disabled, showClearButton && styles.besideButton, style]}
      />
      {showClearButton && input.value ? (
        <Touchable
          aria-label={text(messages.app.commons.navigation.remove)}
          isOverNeighbours
          onPress={() => input.onChange?.('')}
          style={styles.clear}
        >
          <Icon name="cross" size={20} color={colors.TEXT_GREY_LIGHT} />
        </Touchable>
      ) : null}
    </View>
  );
}

/** At the right end of a row, bold once it holds a text. */
export const InputTextCompact = ({ ref, style, ...props }: InputTextProps & { ref?: Ref<TextInput> }) => (
  <InputText
    forwardedRef={ref}
    {...props}
    style={[styles.inputTextCompact, props.input?.value ? styles.inputTextCompactBold : null, style]}
  />
);

export const InputTextWrapped = withInputWrapper(InputText);
export const InputTextWrappedCompact = withInputWrapperCompact(InputTextCompact);

const styles = StyleSheet.create({
  inputContainer: { ...inRow, alignSelf: 'stretch', width: '100%' },
  icon: { marginRight: 8 },
  // As tall as the row, so that a press beside the text counts too.
  input: { ...inputTextStyle, alignSelf: 'stretch', flexShrink: 1 },
  disabled: { color: colors.TEXT_GREY_LIGHT },
  besideButton: { width: '95%' },
  clear: { zIndex: 1 },
  inputTextCompact: { flexGrow: 1, textAlign: 'right' },
  inputTextCompactBold: { fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM, fontWeight: font.FONT_WEIGHT_MEDIUM },
});
