import { StyleSheet, View } from 'react-native';
import type { LotteryPrizeData } from '#/api/proto/tobrin/gamification/v1/lottery';
import { PrizeCup } from '#/assets/illustrations/PrizeCup';
import { useText } from '#/i18n/messages';
import { P, Text } from '#/ui/text/Text';
import { inRow, sizes } from '#/ui/theme/theme';
import { usePrizeName } from '../usePrizeName';
import { claimTitleOf } from '../wonTier';

export function WonPrize({ tier }: { tier: LotteryPrizeData }) {
  const text = useText();
  const prize = usePrizeName(tier);
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <P>{text(claimTitleOf(tier))}</P>
        <Text type="header-3">{prize}</Text>
      </View>
      <PrizeCup level={tier.level} size={80} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_S },
  words: { flex: 1, gap: sizes.SPACING_XXS },
});
