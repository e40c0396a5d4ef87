import { StyleSheet, View } from 'react-native';
import type { Brand } from '#/api/records/brand';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { Image } from '#/ui/picture/Image';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { FN, H4 } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import type { PartnerBrand } from '../brandFilter';
import type { FillerCell } from '../partnerRows';
import { disc } from '#/ui/theme/scaling';

const MARKERS = [
  {
    flag: 'isVoucherAvailable',
    icon: 'coupon',
    color: colors.MAIN_PURPLE_400,
    style: { backgroundColor: colors.MAIN_PURPLE_100, borderColor: colors.MAIN_PURPLE_200 },
  },
  {
    flag: 'isChallangeAvailable',
    icon: 'challenge',
    color: colors.MAIN_YELLOW_400,
    style: { backgroundColor: colors.MAIN_YELLOW_100, borderColor: colors.MAIN_YELLOW_300 },
  },
  {
    flag: 'isCashbackAvailable',
    icon: 'receipt',
    color: colors.MAIN_BLUE_400,
    style: { backgroundColor: colors.MAIN_BLUE_100, borderColor: colors.MAIN_BLUE_200 },
  },
] as const;

type Props = { brand: (Brand & Partial<PartnerBrand>) | FillerCell; onPress?: () => void };

/** A brand's logo and name, with a marker for each kind of offer. */
export function PartnerCell({ brand, onPress }: Props) {
  if ('isEmpty' in brand) return <View style={styles.filler} />;

  const logo = immutablePicture(brand.image?.source);
  const content = (
    <>
      {logo ? (
        <Image source={logo} style={[styles.logo, styles.rim]} />
      ) : (
        <View style={styles.logo}>
          <H4 color={colors.TEXT_GREY_MEDIUM}>{brand.name?.slice(0, 2).toUpperCase()}</H4>
        </View>
      )}
      <FN numberOfLines={1}>{brand.name}</FN>
      {MARKERS.filter(({ flag }) => brand[flag]).map(({ flag, icon, color, style }, index) => (
        <View key={flag} style={[styles.marker, style, { right: index * 8 }]}>
          <Icon name={icon} size={15} color={color} />
        </View>
      ))}
    </>
  );
  if (!onPress) return <View style={styles.cell}>{content}</View>;
  return (
    <Touchable accessibilityLabel={brand.name} onPress={onPress} style={styles.cell}>
      {content}
    </Touchable>
  );
}

const width = { width: 80, maxWidth: '100%', flexShrink: 1 } as const;

const styles = StyleSheet.create({
  cell: { ...width, alignItems: 'center', gap: sizes.SPACING_XXS, marginBottom: sizes.SPACING_BASE },
  filler: { ...width, height: 1 },
  logo: { ...disc(64), backgroundColor: colors.BACKGROUND_CARD_GREEN },
  rim: outlined,
  marker: { ...disc(24), position: 'absolute', top: 0, borderWidth: 1 },
});
