import { Platform, StyleSheet, type TextInputProps } from 'react-native';
import { lineHeight } from '#/core/components/lineHeight';
import { TextBox } from '../inputs/TextBox';
import { colors, font } from '../theme/theme';
import { inputTextStyle } from './inputTextStyle';
import { InputWrapper, type FramedProps } from './InputWrapper';

type EntryProps = Omit<TextInputProps, 'style'>;

/** Free text in a form: a box of one height, in which a long text scrolls. */
export const InputTextMultiline = (props: FramedProps<EntryProps>) => (
  <InputWrapper<EntryProps> innerWrapperStyle={styles.box} {...props}>
    {({ input, label, disabled, ...entry }) => (
      <TextBox
        accessibilityLabel={label}
        multiline
        numberOfLines={10}
        editable={!disabled}
        value={input?.value}
        onChangeText={input?.onChange}
        onFocus={input?.onFocus}
        onBlur={input?.onBlur}
        placeholderTextColor={colors.TEXT_GREY_LIGHT}
        {...entry}
        style={styles.entry}
      />
    )}
  </InputWrapper>
);

const styles = StyleSheet.create({
  box: Platform.select({ android: {}, default: { paddingVertical: 12, paddingHorizontal: 16 } }),
  entry: {
    ...inputTextStyle,
    minHeight: 120,
    maxHeight: 120,
    lineHeight: lineHeight(font.FONT_SIZE_BASE, font.FONT_LINE_HEIGHT_BASE),
    textAlignVertical: 'top',
  },
});
