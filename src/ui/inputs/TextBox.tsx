import { useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { toLatinDigits } from '#/core/text/toLatinDigits';
import { focus } from '#/platform/focus';
import { nameOfFilledBox } from '#/platform/screenReader';
import { useFocusNextTextBox } from '../form/TextBoxes';

/** A browser takes an empty box for left-to-right, and would put the last sign of its hint at the wrong end. */
const HINT_FROM_RIGHT = { dir: 'rtl' } as object;
const isArabic = (hint = '') => /[\u0600-\u06ff]/.test(hint);

/** The keyboards for numbers. */
const NUMERIC = ['number-pad', 'decimal-pad', 'phone-pad', 'numeric', 'decimal', 'tel'];

/** Enter keeps the focus, and with it the keyboard, unless what it does takes it away. Browsers know the older name. */
const STAYING = { submitBehavior: 'submit', blurOnSubmit: false } as const;

/**
 * Over an iPhone's keyboards for numbers React Native puts a bar with the Enter key's name, in English. It takes another
 * name, but then leaves an empty bar to the next box for numbers that gets the same native view.
 */
const WITHOUT_BAR = Platform.OS === 'ios' && { returnKeyType: undefined };

/** Whether a text that is too long shows its end while nobody writes. */
export const SHOWS_END = Platform.OS === 'android';

/**
 * The bare text box. In a sheet its owner's answer comes one commit after the key, and a phone that is handed the old
 * text in between moves the cursor: so for that commit it shows what was typed. With a keyboard for numbers its owner
 * hears of 0 to 9, whatever digits are on the keys.
 */
export function TextBox({ ref, value, onChangeText, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  const box = useRef<TextInput>(null);
  useImperativeHandle(ref, () => box.current!, []);
  const isNumeric = [props.keyboardType, props.inputMode].some((kind) => kind && NUMERIC.includes(kind));

  const inForm = useFocusNextTextBox(box, props.editable !== false);
  const onEnter = props.onSubmitEditing ?? inForm?.moveOn;
  const enterKey = props.onSubmitEditing ? 'go' : inForm?.isFollowed ? 'next' : 'done';
  const namesKey = onEnter && !isNumeric;

  const [typed, setTyped] = useState<string>();
  const isEmpty = value !== undefined && !(typed ?? value);
  const name = props['aria-label'] ?? props.accessibilityLabel;
  const shown = (typed ?? value) || props.placeholder;
  const putCursorBack = useRef(() => {});
  useLayoutEffect(() => {
    if (typed === undefined)
      putCursorBack.current(); // a browser leaves it behind a changed text
    // eslint-disable-next-line react-hooks/set-state-in-effect -- it joins the commit that brings the answer
    else setTyped(undefined);
  }, [typed]);

  return (
    <TextInput
      {...(!props.multiline && { ...(inForm && STAYING), ...(namesKey && { returnKeyType: enterKey }) })}
      {...(shown && shown !== name && !props.secureTextEntry && nameOfFilledBox(name))}
      {...props}
      {...(!props.multiline && { onSubmitEditing: onEnter })}
      {...(isNumeric && WITHOUT_BAR)}
      {...(isEmpty && isArabic(props.placeholder) && HINT_FROM_RIGHT)}
      ref={box}
      style={[styles.box, props.style]}
      value={value === undefined ? undefined : (typed ?? value)}
      onChangeText={(text) => {
        setTyped(text);
        putCursorBack.current = focus.holdCursor(box.current);
        onChangeText?.(isNumeric ? toLatinDigits(text) : text);
      }}
    />
  );
}

/** Arabic too begins where its label does. */
const styles = StyleSheet.create({ box: { textAlign: 'left' } });
