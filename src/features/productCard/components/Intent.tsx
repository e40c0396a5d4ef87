import { StyleSheet, View } from 'react-native';
import type { GpcCategory } from '#/api/records/scan';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { colors, sizes } from '#/ui/theme/theme';
import { TYPES } from '../intentTypes';
import { lastingPicture } from '../lastingPicture';
import type { ProductScan } from '../ProductScan';
import { useSuggestion } from '../useSuggestion';
import { BrandSponsoredCard } from './BrandSponsoredCard';
import { IntentCard } from './IntentCard';
import { IntentHeading } from './IntentHeading';

export { TYPES };

type Props = {
  scan?: ProductScan;
  /** Closes the card around. */
  onCloseButtonPress?: () => void;
};

/** At the foot of a product card: the reward that the service suggests for products of this kind. */
export function Intent({ scan, onCloseButtonPress }: Props) {
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  const category = scan?.gpcCategory;
  if (!category || isUnderAgeRestriction) return null;
  if (category.type === TYPES.OWNER_CATEGORY) return <BrandSponsoredCard scanData={scan} />;
  return <Suggestion category={category} onCloseButtonPress={onCloseButtonPress} />;
}
export default Intent;

function Suggestion({ category, onCloseButtonPress }: Pick<Props, 'onCloseButtonPress'> & { category: GpcCategory }) {
  const suggestion = useSuggestion(category);
  if (!suggestion) return null;
  const { image, isCoupon, open, ...card } = suggestion;
  const isConnected = Boolean(category.connectedProduct);
  return (
    <View style={[styles.block, !isConnected && styles.sponsored]}>
      <IntentHeading isConnected={isConnected} />
      <IntentCard
        {...card}
        type={category.type}
        image={lastingPicture(image)}
        hideIndentation={!isCoupon}
        parentBackgroundColor={isConnected ? colors.TEXT_WHITE : colors.BACKGROUND_CARD_BLUE}
        cashbackOrigin="productCard"
        onPress={() => open(onCloseButtonPress)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_BASE },
  sponsored: { paddingTop: sizes.SPACING_BASE, paddingBottom: 32, backgroundColor: colors.BACKGROUND_CARD_BLUE },
});
