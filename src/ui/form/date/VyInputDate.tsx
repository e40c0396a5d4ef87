import { StyleSheet } from 'react-native';
import { colors } from '../../theme/theme';
import { InputWrapper, LINE_HEIGHT, type FramedProps } from '../InputWrapper';
import { DatePicker } from './DatePicker';

type Props = FramedProps<{
  placeholder?: string;
  /** Without effect: the picker is always the platform's own. */
  isModal?: boolean;
  modalTitle?: string;
}>;

/** The form field of a day; its value is a text "MM-DD-YYYY". */
export const VyInputDate = (props: Props) => (
  <InputWrapper {...props}>
    {({ input, label, disabled, style }) => (
      <DatePicker
        value={input?.value || undefined}
        onChange={input?.onChange}
        label={label}
        placeholder={props.placeholder}
        disabled={disabled}
        style={[styles.text, style]}
      />
    )}
  </InputWrapper>
);

const styles = StyleSheet.create({
  text: { width: '100%', fontSize: 15, lineHeight: LINE_HEIGHT, color: colors.TEXT_GREY_MEDIUM },
});
