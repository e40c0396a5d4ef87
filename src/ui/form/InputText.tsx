import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { TextBox } from '../inputs/TextBox';
import { Icon } from '../picture/Icon';
import { colors } from '../theme/theme';
import { inputTextStyle } from './inputTextStyle';
import { fillBox, InputWrapper, type FramedControlProps, type FramedProps } from './InputWrapper';

const FOCUS_DELAY = 300;

type EntryProps = Omit<TextInputProps, 'style'> & {
  /** Hides the text until the user presses the eye. */
  passwordField?: boolean;
  eyeIconStyle?: StyleProp<TextStyle>;
  /** Turns the typed text into the one that is kept. */
  normalizator?: (text: string) => string;
  /** Answers false for a text that the field refuses. */
  onChangeMiddleware?: (text: string) => unknown;
  /** Takes the focus by itself, shortly after it appears. */
  autoFocusProgrammatically?: boolean;
};

/** One line of text in a form. */
export const InputText = (props: FramedProps<EntryProps>) => (
  <InputWrapper<EntryProps> {...props}>{(entry) => <TextEntry {...entry} />}</InputWrapper>
);

function TextEntry({
  input,
  label,
  disabled,
  style,
  passwordField,
  secureTextEntry,
  eyeIconStyle,
  normalizator = (text) => text,
  onChangeMiddleware = () => true,
  autoFocusProgrammatically,
  ...props
}: FramedControlProps<EntryProps>) {
  const [isSecured, setIsSecured] = useState(true);
  const entry = useRef<TextInput>(null);
  const [takesFocus] = useState(autoFocusProgrammatically);

  useEffect(() => {
    if (!takesFocus) return;
    const timer = setTimeout(() => entry.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [takesFocus]);

  const changeText = (typed: string) => {
    const text = normalizator(typed);
    if (onChangeMiddleware(text)) input?.onChange?.(text);
  };

  return (
    <>
      <TextBox
        ref={entry}
        accessibilityLabel={label}
        editable={!disabled}
        value={input?.value}
        onChangeText={changeText}
        onFocus={input?.onFocus}
        onBlur={input?.onBlur}
        selectionColor={colors.TEXT_GREY_MEDIUM}
        placeholderTextColor={colors.TEXT_GREY_MEDIUM}
        underlineColorAndroid="transparent"
        autoCorrect={false}
        autoCapitalize="none"
        allowFontScaling={false}
        {...props}
        secureTextEntry={passwordField ? isSecured : secureTextEntry === true}
        style={[styles.entry, disabled && styles.disabled, passwordField && styles.besideEye, style]}
      />
      {passwordField && (
        <EyeBlock isSecured={isSecured} onPress={() => setIsSecured(!isSecured)} eyeIconStyle={eyeIconStyle} />
      )}
    </>
  );
}

type EyeProps = { isSecured: boolean; onPress: () => void; eyeIconStyle?: StyleProp<TextStyle> };

export function EyeBlock({ isSecured, onPress, eyeIconStyle }: EyeProps) {
  const text = useText();
  const { show, hide } = messages.app.form.field.password;
  return (
    <Touchable aria-label={text(isSecured ? show : hide)} onPress={onPress} style={styles.eye}>
      <Icon name={isSecured ? 'eye-off' : 'eye'} size={22} color={colors.TEXT_GREY_MEDIUM} style={eyeIconStyle} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  entry: { ...inputTextStyle, ...fillBox },
  disabled: { color: colors.TEXT_GREY_LIGHT },
  besideEye: { paddingRight: 35 },
  eye: { position: 'absolute', right: 0, top: 0, bottom: 0, paddingHorizontal: 16, justifyContent: 'center' },
});
