import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { selectIsShowCash, selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrency, selectUserExchangeRate } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { Icon } from '#/ui/picture/Icon';
import { BTN } from '#/ui/text/Text';
import { colors, font, inRow, sizes } from '#/ui/theme/theme';

export type ChallengeReward = { cash?: number; cashFloat?: number; points?: number };

type Props = {
  isVisible?: boolean;
  reward?: ChallengeReward;
  isSmall?: boolean;
  shouldShowPointsText?: boolean;
  /** Stands among its siblings, not over their lower right corner. */
  isInline?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Takes the place of `style`. */
  rowStyle?: StyleProp<ViewStyle>;
  /** Of each pill. */
  styleWrapper?: StyleProp<ViewStyle>;
};

const words = messages.app.commons.curencies;

/** What a challenge pays, as far as the market shows money and Coins. */
export function ChallengeRewardLabel({
  isVisible,
  reward,
  isSmall,
  shouldShowPointsText = true,
  isInline,
  style,
  rowStyle = style,
  styleWrapper,
}: Props) {
  const text = useText();
  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrency);
  const { cashFloat, cash = 0, points } = reward ?? {};
  const money = cashFloat || cash; // what is less than a unit has no `cash`
  const hasCash = useSelect(selectIsShowCash) && money > 0;
  const hasPoints = useSelect(selectIsShowPoints) && Boolean(points);
  if (!isVisible || !(hasCash || hasPoints)) return null;

  const pointsWord = text(singleOrPlural(points, words.point, words.points));
  return (
    <View style={[styles.row, !isInline && styles.inCorner, rowStyle]}>
      {hasCash && (
        <View style={[styles.pill, styleWrapper]}>
          <Icon name="money" size={isSmall ? 10 : 18} color={colors.BRAND_GREEN_MEDIUM} />
          <BTN style={isSmall && styles.smallText}>
            {ExchangeCurrencyHelper.CurrencyWithMoney(money, rate, currency)}
          </BTN>
        </View>
      )}
      {hasPoints && (
        <View style={[styles.pill, styleWrapper]}>
          <TagDrawing
            name="points"
            label={shouldShowPointsText ? undefined : pointsWord}
            style={isSmall ? styles.smallCoin : styles.coin}
          />
          <BTN style={isSmall && styles.smallText}>{shouldShowPointsText ? `${points} ${pointsWord}` : points}</BTN>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_XXS },
  inCorner: { position: 'absolute', zIndex: 1, right: sizes.SPACING_BASE, bottom: sizes.SPACING_BASE },
  pill: {
    ...inRow,
    gap: sizes.SPACING_XXS,
    paddingHorizontal: sizes.SPACING_XS,
    paddingVertical: 2,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  coin: { width: 16, height: 16 },
  smallCoin: { width: 10, height: 10 },
  smallText: { fontSize: font.FONT_SIZE_XXS, lineHeight: 14 },
});
