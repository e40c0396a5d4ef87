import { StyleSheet, View } from 'react-native';
import type { LotteryPrizeData } from '#/api/proto/tobrin/gamification/v1/lottery';
import { BronzeMedal, GoldMedal, SilverMedal } from '#/assets/illustrations/challengeDrawings';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { formatPrize } from '#/core/rewards/formatPrize';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrency, selectUserExchangeRate } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { InfoRow } from './InfoRow';

export const getMedalIcon = (level: number) => [GoldMedal, SilverMedal][level - 1] ?? BronzeMedal;

const words = messages.app.challenges.lotteryDetail.prizes;

export function PrizesList({ prizesData }: { prizesData: LotteryPrizeData[] }) {
  const text = useText();
  const writePrize = useInLanguage(formatPrize);
  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrency);
  return (
    <View style={styles.frame}>
      {prizesData.map(({ level, winners, prize }, index) => (
        <View key={index} style={[styles.prize, index > 0 && styles.divided]}>
          <InfoRow
            icon={getMedalIcon(level)}
            iconSize={scale(32)}
            text={`${winners} ${text(singleOrPlural(winners, words.winner, words.winners))}`}
            rightText={writePrize(prize ?? {}, rate, currency ?? '')}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: sizes.RADIUS_L, borderColor: colors.BORDER_GREY },
  prize: { paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XXS },
  divided: { borderTopWidth: 1, borderColor: colors.BORDER_GREY },
});
