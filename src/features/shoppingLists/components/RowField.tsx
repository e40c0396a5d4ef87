import { createContext, use, useRef, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { useWhen } from '#/core/components/useWhen';
import { Pressable } from '#/ui/button/Pressable';
import { inputTextStyle } from '#/ui/form/inputTextStyle';
import { SHOWS_END, TextBox } from '#/ui/inputs/TextBox';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { PS } from '#/ui/text/Text';
import { colors, font } from '#/ui/theme/theme';
import { ShoppingListActions } from '../shoppingListSlice';
import type { ShoppingListState } from '../ShoppingListState';

type Props = TextInputProps & {
  columnStyle: StyleProp<ViewStyle>;
  /** Its text may be longer than its place. */
  isLong?: boolean;
  onFocusChange: (isFocused: boolean) => void;
};

/** Whether the boxes take touches themselves. A long list asks the store once, not at each of its boxes. */
export const InputPointerEvents = createContext<ShoppingListState['inputPointerEvents']>('none');

/** Apart from the box, which isn't drawn again when a field of another row is pressed. */
function Holder({ isOpen, children }: PropsWithChildren<{ isOpen?: boolean }>) {
  const pointerEvents = use(InputPointerEvents);
  return (
    // On a phone it is always a view of its own. Else the box would change its place with this, and lose the focus.
    <View collapsable={false} pointerEvents={isOpen ? 'auto' : pointerEvents} style={styles.holder}>
      {children}
    </View>
  );
}

/** A text box of a product's row. It leaves touches to the row until it is pressed, so that a swipe can begin on it. */
export function RowField({ columnStyle, isLong, onFocusChange, autoFocus, editable, style, ...props }: Props) {
  const dispatch = useDispatch();
  const box = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);

  // The sheet that has asked for the row keeps the focus until it is gone.
  useWhen(!useIsCovered() && autoFocus, () => box.current?.focus());

  function follow(hasFocus: boolean) {
    setIsFocused(hasFocus);
    onFocusChange(hasFocus);
    if (!hasFocus) dispatch(ShoppingListActions.setInputPointerEvents('none'));
  }
  function unblock() {
    if (!editable) return;
    box.current?.focus();
    dispatch(ShoppingListActions.setInputPointerEvents('auto'));
  }

  const needsCopy = isLong && SHOWS_END; // which shows the beginning
  const showsCopy = needsCopy && !isFocused && Boolean(props.value);
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={unblock} style={[styles.column, columnStyle]}>
      <Holder isOpen={needsCopy}>
        <TextBox
          {...props}
          ref={box}
          editable={editable}
          allowFontScaling={false}
          selectionColor={colors.TEXT_GREEN}
          placeholderTextColor={colors.TEXT_GREY_LIGHT}
          onFocus={() => follow(true)}
          onBlur={() => follow(false)}
          style={[styles.text, styles.box, style, showsCopy && styles.unseen]}
        />
      </Holder>
      {showsCopy && (
        <PS aria-hidden numberOfLines={1} style={[styles.text, styles.copy, style]}>
          {props.value}
        </PS>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  column: { justifyContent: 'center', outlineStyle: 'solid', outlineWidth: 0 },
  holder: { flex: 1 },
  text: { ...inputTextStyle, fontSize: font.FONT_SIZE_S },
  box: { flex: 1, padding: 0, ...({ textOverflow: 'ellipsis' } as object) },
  unseen: { color: 'transparent' },
  copy: { position: 'absolute', pointerEvents: 'none' },
});
