import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { DateInput } from '#/core/dates/dayjs';
import { formatDateRange } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useNumberFormat } from '#/core/locale/useNumberFormat';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { LotteryTicketsCard } from '#/features/productCard/components/LotteryTicketsCard';
import messages, { useText } from '#/i18n/messages';
import { phonesOnly, silent } from '#/platform/screenReader';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { ProgressBar, type ProgressBarProps } from '#/ui/progress/ProgressBar';
import { FN, H6 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Lottery = {
  isLottery?: boolean;
  startDate?: DateInput;
  endDate?: DateInput;
  participants?: number;
  userTickets?: number;
};

type Props = Pick<
  ProgressBarProps,
  'challengeStatus' | 'colorProgressBar' | 'colorBackground' | 'styleWrapper' | 'styleProgressBar'
> & {
  goal?: number;
  result?: number;
  isVisible?: boolean;
  /** The figure goes on beyond the goal. */
  shouldShowRealResult?: boolean;
  hideGoalValue?: boolean;
  /** The text at the right. */
  isEndDate?: string | false;
  data?: Lottery;
  style?: StyleProp<ViewStyle>;
  styleTxtResult?: StyleProp<TextStyle>;
};

/** How far something has come towards its goal. A lottery has none, and tells its dates and tickets. */
export function ProgressBarWithStat({ isVisible = true, data, ...progress }: Props) {
  if (!isVisible) return null;
  return data?.isLottery ? <LotteryLine {...data} /> : <ProgressLine {...progress} />;
}

function ProgressLine({
  goal = 0,
  result = 0,
  shouldShowRealResult,
  hideGoalValue,
  isEndDate,
  style,
  styleTxtResult,
  styleWrapper,
  ...bar
}: Omit<Props, 'isVisible' | 'data'>) {
  const format = useNumberFormat();
  const shown = Math.min(result, goal);
  const figure = format(shouldShowRealResult ? result : shown);
  return (
    <View style={[styles.line, style]}>
      <ProgressBar
        {...bar}
        aria-label={`${figure}/${format(goal)}`}
        {...(!hideGoalValue && goal > 0 && silent)}
        value={`${(100 * shown) / (goal || 1)}%`}
        styleWrapper={[styles.bar, styleWrapper]}
      />
      {!hideGoalValue && (
        <View style={styles.figures}>
          {goal ? (
            <H6 color={colors.TEXT_GREY_LIGHT}>
              <H6 color={shown > 0 ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT} style={styleTxtResult}>
                {figure}
              </H6>
              /{format(goal)}
            </H6>
          ) : null}
          {isEndDate ? <H6 style={styles.end}>{isEndDate}</H6> : null}
        </View>
      )}
    </View>
  );
}

function LotteryLine({ startDate, endDate, participants, userTickets }: Lottery) {
  const text = useText();
  const { participants: many } = messages.app.challenges.lotteryDetail;
  const words = singleOrPlural(participants, many.singular, many);
  const formatRange = useInLanguage(formatDateRange, useToday());
  return (
    <View style={styles.line}>
      <View style={styles.facts}>
        <Fact icon="calendar">{formatRange(startDate, endDate, '')}</Fact>
        <Fact icon="community" spoken={participants === undefined ? undefined : text(words, { amount: participants })}>
          {participants}
        </Fact>
      </View>
      <LotteryTicketsCard userTickets={userTickets} />
    </View>
  );
}

const Fact = ({ icon, spoken, children }: PropsWithChildren<{ icon: IconName; spoken?: string }>) => (
  <View style={styles.fact}>
    <Icon name={icon} size={16} color={colors.TEXT_GREY_MEDIUM} />
    <FN {...phonesOnly({ accessibilityLabel: spoken })} color={colors.TEXT_GREY_MEDIUM}>
      {children}
    </FN>
  </View>
);

const styles = StyleSheet.create({
  line: { width: '100%' },
  bar: { height: 12, marginBottom: sizes.SPACING_XS },
  figures: { flexDirection: 'row', gap: sizes.SPACING_XS },
  end: { flex: 1, textAlign: 'right', color: colors.TEXT_GREY_LIGHT, textTransform: 'uppercase' },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: sizes.SPACING_BASE,
    rowGap: sizes.SPACING_XXS,
    marginTop: sizes.SPACING_XS,
    marginBottom: sizes.SPACING_S,
  },
  fact: { ...inRow, gap: sizes.SPACING_XXS },
});
