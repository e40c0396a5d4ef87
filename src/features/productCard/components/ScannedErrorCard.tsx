import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import type { PictureSource } from '#/ui/picture/Illustration';
import { H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';
import { BrandBannerSpacer } from './BrandBanner';
import { CardTitleComponent } from './CardTitleComponent';
import { NewProductCardsStat } from './NewProductCardsStat';

type Props = {
  scanData?: ProductScan;
  /** Without it there is no message. */
  title?: ReactNode;
  description?: ReactNode;
  type?: 'error' | 'warning';
  defaultImage?: PictureSource;
};

/** The card of a package that the service knows and refuses. */
export const ScannedErrorCard = ({ scanData = {}, title, description, type = 'error', defaultImage }: Props) => (
  <View style={styles.card}>
    <BrandBannerSpacer scanData={scanData} />
    <CardTitleComponent scanData={scanData} defaultImage={defaultImage} />
    <NewProductCardsStat scan={scanData} />
    {title ? (
      <AccessibleView role="alert" style={[styles.message, type !== 'error' && styles.warning]}>
        <H5 style={styles.centred}>{title}</H5>
        {description ? <PS style={styles.centred}>{description}</PS> : null}
      </AccessibleView>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  card: { width: '100%', backgroundColor: colors.BACKGROUND_WHITE },
  message: {
    width: '100%',
    marginTop: sizes.SPACING_BASE,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_ERROR_LIGHT,
  },
  warning: { backgroundColor: colors.BACKGROUND_WARNING_LIGHT },
  centred: { textAlign: 'center' },
});
