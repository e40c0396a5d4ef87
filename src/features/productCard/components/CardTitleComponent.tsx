import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { selectBrandInfoForScan } from '#/features/brands/brandsSelectors';
import { phonesOnly } from '#/platform/screenReader';
import { HiddenView } from '#/ui/blocks/HiddenView';
import type { PictureSource } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { H3, H6, Text } from '#/ui/text/Text';
import { colors, font, sizes } from '#/ui/theme/theme';
import type { ProductScan, ReviewField } from '../ProductScan';
import { useSpokenName } from '../useShownName';
import { PictureDisc } from './PictureDisc';

/** How the service calls a package that has no name. */
const UNNAMED = '-';

type Props = {
  scanData?: ProductScan;
  /** Shown for a package without a picture. */
  defaultImage?: PictureSource;
  /** The card's pending questions, which can take the title's place. */
  itemData?: ReviewField[] | null;
  /** On a card that was opened later, which asks nothing and tells one package only. */
  isDetailsView?: boolean;
};

/** The head of every product card. */
export function CardTitleComponent({ scanData = {}, defaultImage, itemData = [], isDetailsView = false }: Props) {
  const brand = useSelect(selectBrandInfoForScan, { scanData });
  const spokenName = useSpokenName(scanData);
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan: scanData });

  const { name, code, image, allowToChange, sameMultiItems = 0 } = scanData;
  const isUnnamed = name === UNNAMED;
  if (allowToChange && isUnnamed && !isDetailsView && itemData?.length !== 0) return null;

  const ownTitle = isUnnamed ? isDetailsView && code : name;
  // The veil lets names shine through on Android.
  const title = isUnderAgeRestriction ? spokenName : ownTitle;
  // The prompt for a missing fact and the brand's banner show the package, too.
  const isPictureShown = isUnderAgeRestriction || (!itemData?.length && !brand?.connected);
  return (
    <View aria-hidden={isUnderAgeRestriction} style={styles.column}>
      {isPictureShown && (
        <PictureDisc source={immutablePicture(image) ?? defaultImage} size={55} style={styles.picture}>
          {isUnderAgeRestriction && <HiddenView />}
        </PictureDisc>
      )}
      {brand?.connected && brand.showOnProductCard !== false && !isUnderAgeRestriction && (
        <H6 numberOfLines={1} color={colors.TEXT_GREY_LIGHT} style={styles.brand}>
          {brand.name}
        </H6>
      )}
      {title ? (
        <H3 {...(isUnnamed && phonesOnly({ 'aria-label': spokenName }))} numberOfLines={1}>
          {sameMultiItems > 1 && !isDetailsView && !isUnnamed && (
            <Text type="header-3" style={styles.count}>{`${sameMultiItems}x `}</Text>
          )}
          {title}
        </H3>
      ) : null}
      {isUnderAgeRestriction && <HiddenView style={styles.veil} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  picture: { marginBottom: sizes.SPACING_S },
  brand: { textTransform: 'uppercase' },
  /** Letters at the edge would shine through a blur that ends there. */
  veil: { left: -sizes.SPACING_XS, right: -sizes.SPACING_XS, bottom: -sizes.SPACING_XXS },
  count: { fontSize: font.FONT_SIZE_L, color: colors.TEXT_GREEN },
});
