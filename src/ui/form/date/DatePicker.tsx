import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { dayjs } from '#/core/dates/dayjs';
import { formatDateAs } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { Touchable } from '../../button/Touchable';
import { P } from '../../text/Text';
import { colors } from '../../theme/theme';
import { fillBox } from '../InputWrapper';
import { parseDate } from './formatDate';
import { InputDateAndroid } from './InputDateAndroid';

const LONGEST_LIFE = 100;

type Props = {
  /** "MM-DD-YYYY" */
  value?: string;
  label?: string;
  placeholder?: string;
  style?: StyleProp<TextStyle>;
  disabled?: boolean;
  onChange?: (day: string) => void;
};

/** The chosen day in words; a press changes it. */
export function DatePicker({ value, label, placeholder, style, ...props }: Props) {
  const today = useToday();
  const day = parseDate(value);
  const write = useInLanguage(formatDateAs);
  const shown = day ? write(day.toDate(), 'MMMM D, YYYY') : placeholder;

  return (
    <InputDateAndroid
      {...props}
      value={day?.toDate()}
      title={label ?? placeholder}
      minDate={dayjs(today).subtract(LONGEST_LIFE, 'year').toDate()}
    >
      {(trigger) => (
        <Touchable {...trigger} aria-label={[label, shown].filter(Boolean).join(', ')} style={styles.trigger}>
          <P style={[style, !day && styles.placeholder]}>{shown}</P>
        </Touchable>
      )}
    </InputDateAndroid>
  );
}

const styles = StyleSheet.create({
  trigger: { ...fillBox, width: '100%' },
  placeholder: { color: colors.TEXT_GREY_LIGHT },
});
