import { StyleSheet } from 'react-native';
import type { DateInput } from '#/core/dates/dayjs';
import { humanizeDate } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** Heads the packages of one day. */
export function RecyclingBagDateSeparator({ date }: { date: DateInput }) {
  const day = useInLanguage(humanizeDate, useToday());
  return (
    <H5 role="heading" color={colors.TEXT_GREY_LIGHT} style={styles.day}>
      {day(date)}
    </H5>
  );
}

const styles = StyleSheet.create({
  day: {
    width: '100%',
    paddingTop: sizes.SPACING_BASE,
    paddingHorizontal: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
