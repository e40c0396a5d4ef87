import { StyleSheet, View } from 'react-native';
import type { DateInput } from '#/core/dates/dayjs';
import { formatDateAs } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { VyText } from '../blocks/VyText';
import { moderateScale, verticalScale } from '../theme/scaling';
import { colors, font } from '../theme/theme';

type Props = { date?: DateInput };

/** Heads the items of one day in a list. */
export function DefaultDateSeparator({ date }: Props) {
  const writeDate = useInLanguage(formatDateAs);
  const today = useToday();
  return (
    <View style={styles.band}>
      <VyText style={styles.text}>{writeDate(date ?? today, 'DD MMMM, YYYY')}</VyText>
    </View>
  );
}
export default DefaultDateSeparator;

const styles = StyleSheet.create({
  band: {
    width: '100%',
    paddingHorizontal: moderateScale(16),
    paddingVertical: verticalScale(8),
    backgroundColor: colors.BACKGROUND_GREY_MEDIUM,
  },
  text: { color: colors.TEXT_GREY_LIGHT, fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM, fontSize: moderateScale(13) },
});
