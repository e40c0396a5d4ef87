import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import type { PictureSource } from '#/ui/picture/Illustration';
import { sizes } from '#/ui/theme/theme';
import { MISSING_DATA } from '../comingFeatures';
import { pendingReviewFields } from '../pendingReviewFields';
import type { ProductScan } from '../ProductScan';
import { AgeRestriction } from './AgeRestriction';
import { CardTitleComponent } from './CardTitleComponent';
import { InstructionBox } from './InstructionBox';
import { Intent } from './Intent';
import { NewProductCardsStat } from './NewProductCardsStat';
import { PackageInstruction } from './PackageInstruction';
import { RestrictedContentCard } from './RestrictedContentCard';
import { UnknownPackage } from './UnknownPackage';

type Props = Omit<ViewProps, 'onResponderGrant'> & {
  scan?: ProductScan;
  /** Shown for a package without a picture. */
  defaultImage?: PictureSource;
  /** Closes the card at once. */
  onClose?: () => void;
  /** The user has taken over the card, which then doesn't close by itself. */
  onResponderGrant?: (isTaken: boolean) => void;
};

/** What a user sees right after scanning a package. */
export function ScannedProductCard({ scan = {}, defaultImage, onClose, onResponderGrant, ...props }: Props) {
  const { showBirthdayPicker } = useSelect(selectCheckUserRestrictedView, { scan });
  const pendingFields = pendingReviewFields(scan);
  const question = pendingFields?.[0];

  const take = () => onResponderGrant?.(true);
  function closeProductCard() {
    take();
    onClose?.();
  }

  const { code, code_type: codeType, package_id: packageId, image, material } = scan;
  const questioned = { code, codeType, packageId, closeProductCard };
  return (
    <View {...props} onResponderGrant={take} style={[styles.card, props.style]}>
      <View style={styles.inset}>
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
          material?.recycle_information?.map(
            ({ data }, index) => data && <InstructionBox key={index} {...data} text={data.desc} />,
          )}
      </View>
      <Intent scan={scan} onCloseButtonPress={closeProductCard} />
      <RestrictedContentCard scan={scan} wrapperStyle={styles.notice} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%' },
  inset: { padding: sizes.SPACING_BASE },
  notice: { paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_BASE },
});
