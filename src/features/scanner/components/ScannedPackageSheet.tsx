import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { navigate } from '#/core/navigation/navigationService';
import { REPORT_PACKAGE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectBrandInstructions, selectBrandLegalInstructions } from '#/features/brands/brandsSelectors';
import { CardActions } from '#/features/productCard/components/CardActions';
import { ScannedProductCard } from '#/features/productCard/components/ScannedProductCard';
import { TYPES } from '#/features/productCard/productIntents';
import { useSpokenName } from '#/features/productCard/useShownName';
import { ShoppingListToast } from '#/features/shoppingLists/components/ShoppingListToast';
import { selectIsAddNewShoppingListModel } from '#/features/shoppingLists/shoppingListSelectors';
import { isScreenReaderOn } from '#/platform/screenReader';
import { UserSurvey } from './feedback/UserSurvey';
import { DynamicBottomModal } from '#/ui/sheet/DynamicBottomModal';
import { colors } from '#/ui/theme/theme';
import type { ScannedPackage } from '../normalizeScanData';
import { cardDuration } from './cardDuration';
import { ProgressBarControllable, STATUSES } from '#/features/productCard/components/ProgressBarControllable';
import { useAfter } from '#/core/time/useAfter';
import { useFirstTimes } from './useFirstTimes';
import { useIsSurveyDue } from './useIsSurveyDue';

type Props = { scan: ScannedPackage; onDismiss: () => void };

/** The card of a package just scanned. It closes by itself, unless the user touches it or has it read aloud. */
export function ScannedPackageSheet({ scan, onDismiss }: Props) {
  const [isVisible, setIsVisible] = useState(true);
  const [isHeld, setIsHeld] = useState(false);
  const [isHeard, setIsHeard] = useState(false);
  const close = () => setIsVisible(false);
  const isListOffered = useSelect(selectIsAddNewShoppingListModel);
  if (isListOffered && isVisible) close();

  const spokenName = useSpokenName(scan);
  const isSurveyDue = useIsSurveyDue(scan);
  const instruction = useSelect(selectBrandInstructions, { data: scan });
  const legalInstruction = useSelect(selectBrandLegalInstructions, { data: scan });
  const hasInstructions = Boolean(instruction || legalInstruction);
  const firstTimes = useFirstTimes(scan);
  const [duration] = useState(() => cardDuration(scan, { isSurveyDue, hasInstructions, ...firstTimes }));

  useAfter(!isHeld && !isHeard, duration, close);
  useEffect(() => void isScreenReaderOn().then(setIsHeard), []);

  /**
   * Notices every touch, and leaves it to whatever is touched. The focus of a keyboard counts as one. The survey goes
   * without: its card stays long enough, and an answer is no wish to keep it.
   */
  const touches: ViewProps = {
    onStartShouldSetResponderCapture() {
      setIsHeld(true);
      return false;
    },
    onFocus: () => setIsHeld(true),
  };

  function report() {
    close();
    navigate(REPORT_PACKAGE, { packageId: scan.package_id });
  }

  const isOwnerCategory = scan.gpcCategory?.type === TYPES.OWNER_CATEGORY;
  return (
    <DynamicBottomModal
      isVisible={isVisible}
      onDismiss={onDismiss}
      accessibilityLabel={spokenName}
      styleContainer={isOwnerCategory && styles.ownerCategory}
      backgroundStyle={isOwnerCategory && styles.ownerCategory}
      backdropToasterComponent={() => <ShoppingListToast isBackdropToast onDismiss={close} />}
      handleComponent={() => (
        <View {...(isSurveyDue ? null : touches)}>
          <UserSurvey scanData={scan} isSurveyVisible={isSurveyDue} onClose={close} />
          <View {...touches}>
            <ProgressBarControllable
              duration={duration}
              status={isHeld ? STATUSES.IDLE : STATUSES.RUNNING}
              onClose={isHeard ? close : undefined}
              scanData={scan}
            />
            <CardActions scan={scan} onReportPress={report} />
          </View>
        </View>
      )}
    >
      <View {...touches} style={styles.card}>
        <ScannedProductCard scan={scan} defaultImage={DefaultProduct} onClose={close} />
      </View>
    </DynamicBottomModal>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%' },
  ownerCategory: { backgroundColor: colors.BACKGROUND_CARD_BLUE },
});
