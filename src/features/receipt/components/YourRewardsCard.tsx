import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { H4, H5 } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import type { ReceiptRewardSums } from '../receiptTotals';
import { RewardTags, useRewardTags } from './RewardTags';
import { StationPendingBlock } from './StationPendingBlock';

const { groupRewards, yourRewards } = messages.app.recyclingSummary;

type Props = {
  personal?: ReceiptRewardSums;
  /** What all members of a shared bag have earned together. */
  group?: Partial<ReceiptRewardSums>;
  /** The rewards wait until the station is approved. */
  isStationPending: boolean;
};

export function YourRewardsCard({ personal, group, isStationPending }: Props) {
  const text = useText();
  // The others may have scanned all of it.
  const hasOwnShare = useRewardTags(personal).length > 0;
  return (
    <View style={[styles.card, (group || isStationPending) && styles.aroundBox]}>
      <H4>{text(group ? groupRewards : yourRewards)}</H4>
      <RewardTags {...(group ?? personal)} />
      {group && hasOwnShare && (
        <View style={styles.personal}>
          <H5>{text(yourRewards)}</H5>
          <RewardTags {...personal} />
        </View>
      )}
      {isStationPending && <StationPendingBlock />}
    </View>
  );
}

const box = {
  width: '100%',
  alignItems: 'center',
  gap: sizes.SPACING_S,
  paddingVertical: sizes.SPACING_BASE,
  ...outlined,
  borderRadius: sizes.RADIUS_L,
} as const;

const styles = StyleSheet.create({
  card: {
    ...box,
    paddingHorizontal: sizes.SPACING_XS,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 6px 16px #285F3C14',
  },
  aroundBox: { paddingBottom: sizes.SPACING_XS },
  personal: {
    ...box,
    paddingHorizontal: sizes.SPACING_XXS,
    marginTop: sizes.SPACING_XXS,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
});
