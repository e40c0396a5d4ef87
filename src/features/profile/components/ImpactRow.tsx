import { StyleSheet, View } from 'react-native';
import { reportImpression } from '#/features/brands/useBrandImpressions';
import { InViewPort } from '#/ui/layout/InViewPort';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4, P } from '#/ui/text/Text';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import { disc } from '#/ui/theme/scaling';

export const ROW_HEIGHT = 72;

type Props = {
  icon: PictureSource;
  title: string;
  info?: string | number;
  /** Fills the icon's circle, which is outlined without it. */
  backgroundColor?: string;
  isMaterial?: boolean;
  isHideBorder?: boolean;
  type?: 'brand';
  brandId?: string;
};

/** One figure of the user's statistics. A brand is reported each time that it comes into view. */
export function ImpactRow({ icon, title, info, backgroundColor, isMaterial, isHideBorder, type, brandId }: Props) {
  const row = (
    <View accessible style={styles.row}>
      <View style={[styles.holder, backgroundColor ? { backgroundColor } : styles.outlined]}>
        {typeof icon === 'string' && !icon.includes('/') ? (
          <Illustration source={icon} size={24} color={isMaterial ? colors.TEXT_WHITE : undefined} />
        ) : (
          <Illustration
            source={icon}
            isVisible={Boolean(icon)}
            width={35}
            height={35}
            resizeMode="contain"
            style={styles.picture}
          />
        )}
      </View>
      <View style={[styles.texts, !isHideBorder && styles.divided]}>
        <P color={colors.TEXT_GREY_MEDIUM}>{title}</P>
        <H4 numberOfLines={1}>{info}</H4>
      </View>
    </View>
  );
  if (type !== 'brand' || !brandId) return row;
  return (
    <InViewPort
      key={brandId}
      onChange={(isVisible) => isVisible && reportImpression({ origin: 'personal impact', brandId })}
    >
      {row}
    </InViewPort>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_BASE, paddingLeft: sizes.SPACING_BASE },
  holder: disc(48),
  outlined,
  picture: { overflow: 'hidden', borderRadius: 17 },
  texts: { flex: 1, minHeight: ROW_HEIGHT, paddingVertical: sizes.SPACING_S, paddingRight: sizes.SPACING_BASE },
  divided: { borderBottomWidth: 1, borderBottomColor: colors.BORDER_GREY },
});
