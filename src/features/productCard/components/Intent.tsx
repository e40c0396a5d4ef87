import { StyleSheet, View } from 'react-native';
import { TYPES } from '../productIntents';
import { useText } from '#/i18n/messages';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { colors, sizes } from '#/ui/theme/theme';
import { describeReward } from '../describeReward';
import type { ProductScan } from '../ProductScan';
import { useIntent } from '../useIntent';
import { BrandSponsoredCard } from './BrandSponsoredCard';
import { IntentCard } from './IntentCard';
import { IntentHeading } from './IntentHeading';

type Props = {
  scan?: ProductScan;
  /** Closes the card around. */
  onCloseButtonPress?: () => void;
};

/** At the foot of a product card: the reward that the service suggests for products of this kind. */
export function Intent({ scan, onCloseButtonPress }: Props) {
  const text = useText();
  const intent = useIntent(scan?.gpcCategory);
  if (!intent) return null;
  if (intent.type === TYPES.OWNER_CATEGORY) return <BrandSponsoredCard scanData={scan} />;

  const { title, desc, picture, leftColor, isCoupon, open } = describeReward(intent);
  const isConnected = Boolean(scan?.gpcCategory?.connectedProduct);
  function onPress() {
    onCloseButtonPress?.();
    return open();
  }
  return (
    <View style={[styles.block, !isConnected && styles.sponsored]}>
      <IntentHeading isConnected={isConnected} />
      <IntentCard
        type={intent.type}
        title={title}
        desc={desc && text(desc)}
        image={immutablePicture(picture)}
        leftColor={leftColor}
        hideIndentation={!isCoupon}
        parentBackgroundColor={isConnected ? colors.TEXT_WHITE : colors.BACKGROUND_CARD_BLUE}
        voucherData={intent.type === TYPES.CASHBACK && intent.voucher}
        cashbackOrigin="productCard"
        lotteryData={intent.type === TYPES.LOTTERY && intent.lottery}
        onPress={onPress}
      />
    </View>
  );
}
export default Intent;

const styles = StyleSheet.create({
  block: { width: '100%', paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_BASE },
  sponsored: { paddingTop: sizes.SPACING_BASE, paddingBottom: 32, backgroundColor: colors.BACKGROUND_CARD_BLUE },
});
