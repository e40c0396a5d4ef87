import { StyleSheet } from 'react-native';
import type { DateInput } from '#/core/dates/dayjs';
import { humanizeDate } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { PS } from '#/ui/text/Text';
import { colors, font } from '#/ui/theme/theme';

export function NewsDateSeparator({ date }: { date?: DateInput }) {
  const formatDay = useInLanguage(humanizeDate, useToday());
  return (
    <PS numberOfLines={1} color={colors.TEXT_GREY_LIGHT} style={styles.day}>
      {formatDay(date)}
    </PS>
  );
}

const styles = StyleSheet.create({
  day: {
    width: '100%',
    paddingTop: 12,
    paddingBottom: 4,
    paddingHorizontal: 16,
    fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM,
    fontSize: 13,
  },
});
