import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { MISSING_DATA } from '#/features/packageData/missingData';
import type { PictureSource } from '#/ui/picture/Illustration';
import { sizes } from '#/ui/theme/theme';
import { pendingReviewFields } from '../pendingReviewFields';
import type { ProductScan } from '../ProductScan';
import { AgeRestriction } from './AgeRestriction';
import { BrandBannerSpacer } from './BrandBanner';
import { CardTitleComponent } from './CardTitleComponent';
import { InstructionBox } from './InstructionBox';
import { Intent } from './Intent';
import { NewProductCardsStat } from './NewProductCardsStat';
import { PackageInstruction } from './PackageInstruction';
import { RestrictedContentCard } from './RestrictedContentCard';
import { UnknownPackage } from './UnknownPackage';

type Props = {
  scan?: ProductScan;
  /** Shown for a package without a picture. */
  defaultImage?: PictureSource;
  /** Closes the card at once. */
  onClose?: () => void;
};

/** What a user sees right after scanning a package. */
export function ScannedProductCard({ scan = {}, defaultImage, onClose }: Props) {
  const { showBirthdayPicker } = useSelect(selectCheckUserRestrictedView, { scan });
  const pendingFields = pendingReviewFields(scan);
  const question = pendingFields?.[0];

  const { code, code_type: codeType, package_id: packageId, image, material } = scan;
  const questioned = { code, codeType, packageId, closeProductCard: onClose };
  return (
    <View style={styles.card}>
      <View style={styles.inset}>
        <BrandBannerSpacer scanData={scan} />
        {pendingFields && question && (
          <UnknownPackage {...questioned} packageReviewFields={pendingFields} imageUrl={image} />
        )}
        <CardTitleComponent scanData={scan} itemData={pendingFields} defaultImage={defaultImage} />
        <NewProductCardsStat
          {...questioned}
          scan={scan}
          packageReviewFields={pendingFields}
          isMaterialInfoMissing={question?.id === MISSING_DATA.MATERIAL}
        />
        {showBirthdayPicker && <AgeRestriction scan={scan} />}
        <PackageInstruction data={scan} />
        <PackageInstruction data={scan} isLegalInstruction />
        {!question &&
          material?.recycle_information.map(
            ({ data }, index) => data && <InstructionBox key={index} {...data} text={data.desc} />,
          )}
      </View>
      <Intent scan={scan} onCloseButtonPress={onClose} />
      <RestrictedContentCard scan={scan} wrapperStyle={styles.notice} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%' },
  inset: { padding: sizes.SPACING_BASE },
  notice: { paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_BASE },
});
