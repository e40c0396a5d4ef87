import { StyleSheet, View } from 'react-native';
import { selectIsShowSponsored } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { selectBrandInfoFromGpc } from '#/features/brands/brandsSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { Icon } from '#/ui/picture/Icon';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { colors, sizes } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';
import { IntentCard } from './IntentCard';
import { IntentHeading } from './IntentHeading';

const { sponsor, brandInfo } = messages.app.scanner.productCard;

async function learnMore() {
  await IntercomService.openSponsoredBrandArticle();
  await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_SPONSORED_REWARDS);
}

/** Points to the partner in a product's category, unless the product is a partner's itself. */
export function BrandSponsoredCard({ scanData = {} }: { scanData?: ProductScan }) {
  const text = useText();
  const brand = useSelect(selectBrandInfoFromGpc, { scanData });
  const isShowSponsored = useSelect(selectIsShowSponsored);
  const { companyConnected, overLimit, gpcCategory } = scanData;
  if (companyConnected || overLimit || !gpcCategory?.brand_id || !isShowSponsored) return null;

  const shownBrand = brand?.showOnProductCard === false ? undefined : brand;
  return (
    <View style={styles.block}>
      <IntentHeading />
      <IntentCard
        type={text(sponsor.partner)}
        typeTxtStyle={styles.type}
        leftColor={colors.BACKGROUND_GREEN_MEDIUM}
        hideIndentation
        title={shownBrand ? text(sponsor.title, { brand: shownBrand.name }) : text(brandInfo.defaultTitle)}
        desc={text(sponsor.desc)}
        descNumberOfLines={2}
        image={
          immutablePicture(shownBrand?.image?.source) ?? (
            <Icon name="partners" size={32} color={colors.BRAND_GREEN_MEDIUM} />
          )
        }
        onPress={learnMore}
      />
    </View>
  );
}
export default BrandSponsoredCard;

const styles = StyleSheet.create({
  block: {
    width: '100%',
    paddingTop: sizes.SPACING_BASE,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingBottom: 28,
    backgroundColor: colors.BACKGROUND_CARD_BLUE,
  },
  type: { color: colors.TEXT_WHITE },
});
