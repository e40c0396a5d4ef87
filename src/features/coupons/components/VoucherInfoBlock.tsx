import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { selectBrandByPropsBrandId } from '#/features/brands/brandsSelectors';
import { openWebLink } from '#/services/links/openWebLink';
import { Touchable } from '#/ui/button/Touchable';
import { Image } from '#/ui/picture/Image';
import { lastingPicture } from '#/ui/picture/lastingPicture';
import { H1, H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** Introduces a brand above its coupons; nothing for one that isn't known. */
export function VoucherInfoBlock({ brandId }: { brandId?: string }) {
  const brand = useSelector((state: RootState) => selectBrandByPropsBrandId(state, { brandId }));
  if (!brand) return null;

  const { image, name, description, webSiteUrl, webSiteUrlTitle } = brand;
  return (
    <View style={styles.box}>
      {image?.source ? <Image source={lastingPicture(image.source)} resizeMode="contain" style={styles.logo} /> : null}
      {name ? <H1>{name}</H1> : null}
      {description ? <PS color={colors.TEXT_GREY_MEDIUM}>{description}</PS> : null}
      {webSiteUrl && webSiteUrlTitle ? (
        <Touchable role="link" onPress={() => openWebLink(webSiteUrl)}>
          <H5 style={styles.link}>{webSiteUrlTitle}</H5>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'flex-start',
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  logo: { width: 64, height: 64, borderRadius: 10 },
  link: { fontSize: 13, color: colors.TEXT_GREEN },
});
