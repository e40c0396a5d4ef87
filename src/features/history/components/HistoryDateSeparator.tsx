import { StyleSheet } from 'react-native';
import type { DateInput } from '#/core/dates/dayjs';
import { humanizeDate } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

export function HistoryDateSeparator({ date }: { date?: DateInput }) {
  const formatDay = useInLanguage(humanizeDate, useToday());
  return <H5 style={styles.day}>{formatDay(date)}</H5>;
}

const styles = StyleSheet.create({
  day: {
    paddingHorizontal: sizes.SPACING_BASE,
    paddingTop: sizes.SPACING_BASE,
    paddingBottom: sizes.SPACING_XXS,
    color: colors.TEXT_GREY_LIGHT,
  },
});
