import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Brand } from '#/api/records/brand';
import messages, { useText } from '#/i18n/messages';
import { openWebLink } from '#/services/links/openWebLink';
import { Touchable } from '#/ui/button/Touchable';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { Icon } from '#/ui/picture/Icon';
import { Image } from '#/ui/picture/Image';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = {
  data: Brand;
  /** Rows fade in one after another. */
  index?: number;
  size?: 'small' | 'large';
  noDescription?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** A brand among the recyclable products; nothing for one that tells nothing of its packages. */
export function BrandItem({ data, index = 0, size = 'small', noDescription = false, styleWrapper }: Props) {
  const text = useText();
  if (!data.howItWorks) return null;

  const { package_name: name, description, text_line1_url: url } = data.howItWorks;
  const link = text(messages.app.howItWorks.recyclableProducts.link);
  return (
    <FadeInWrapper duration={500} delay={20 * index} style={[styles.row, styleWrapper]}>
      <Image source={immutablePicture(data.image?.source)} resizeMode="contain" style={styles[size]} />
      {!noDescription && (
        <View style={styles.texts}>
          {name ? <H5 style={styles.name}>{name}</H5> : null}
          {description ? <PS style={styles.description}>{description}</PS> : null}
          {url ? (
            <Touchable
              role="link"
              accessibilityLabel={[link, name].filter(Boolean).join(': ')}
              isOverNeighbours
              onPress={() => openWebLink(url)}
              style={styles.link}
            >
              <Icon name="link-out" size={16} color={colors.TEXT_GREEN} />
              <PS style={styles.linkText}>{link}</PS>
            </Touchable>
          ) : null}
        </View>
      )}
    </FadeInWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.SPACING_BASE, backgroundColor: colors.BACKGROUND_WHITE },
  small: { width: 48, height: 48, borderRadius: sizes.RADIUS_M },
  large: { width: 64, height: 64, borderRadius: sizes.RADIUS_M },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  name: { fontSize: 15, color: colors.BACKGROUND_GREEN_DARK },
  description: { fontSize: 13, lineHeight: 18, color: colors.TEXT_GREY_LIGHT },
  link: { ...inRow, gap: sizes.SPACING_XXS, minHeight: 24 },
  linkText: { fontSize: 13, color: colors.TEXT_GREEN },
});
