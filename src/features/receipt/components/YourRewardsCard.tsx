import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { H4, H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { ReceiptRewardSums } from '../receiptTotals';
import { RewardTags } from './RewardTags';

const { groupRewards, yourRewards } = messages.app.recyclingSummary;

type Props = {
  personal?: ReceiptRewardSums;
  /** What all members of a shared bag have earned together. */
  group?: Partial<ReceiptRewardSums>;
};

export function YourRewardsCard({ personal, group }: Props) {
  const text = useText();
  return (
    <View style={styles.card}>
      <H4>{text(group ? groupRewards : yourRewards)}</H4>
      <RewardTags {...(group ?? personal)} />
      {group && (
        <View style={styles.personal}>
          <H5>{text(yourRewards)}</H5>
          <RewardTags {...personal} />
        </View>
      )}
    </View>
  );
}

const box = {
  width: '100%',
  alignItems: 'center',
  gap: sizes.SPACING_S,
  padding: sizes.SPACING_BASE,
  borderWidth: 1,
  borderRadius: sizes.RADIUS_L,
  borderColor: colors.BORDER_GREY,
} as const;

const styles = StyleSheet.create({
  card: { ...box, backgroundColor: colors.BACKGROUND_WHITE },
  personal: { ...box, marginTop: sizes.SPACING_XXS, backgroundColor: colors.BACKGROUND_CARD_GREEN },
});
