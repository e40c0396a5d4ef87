import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { SCANNER_STATUSES } from '#/core/constants';
import { BrandBanner } from '#/features/productCard/components/BrandBanner';
import { ScanCodeUniqueQR } from '#/features/productCard/components/ScanCodeUniqueQR';
import { ScannedErrorCard } from '#/features/productCard/components/ScannedErrorCard';
import { ShoppingListToast } from '#/features/shoppingLists/components/ShoppingListToast';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { useHeaderText } from '#/ui/header/useHeaderText';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { colors } from '#/ui/theme/theme';
import { useIsRefusalOver } from '#/ui/useRefusal';
import { PackageScene } from './drawings/PackageScene';
import { PhotoErrorPopup } from './PhotoErrorPopup';
import { ejectErrorData } from './scanError';
import type { ScannerToolkit } from './ScannerToolkit';
import { useAfter } from '#/core/time/useAfter';

/** Tells why a scan was refused or has failed. */
export function OverlayScanError({ goToData, goTo, isBarcodeless }: ScannerToolkit) {
  const text = useText();
  const textOf = useHeaderText();
  const [isVisible, setIsVisible] = useState(true);
  const [isGone, setIsGone] = useState(false);
  useAfter(isGone, 100, () => goTo(SCANNER_STATUSES.IDLE));

  const close = () => setIsVisible(false);
  const sheet = { isVisible, onDismiss: () => setIsGone(true) };
  const error = ejectErrorData(goToData);
  useAfter(useIsRefusalOver(error), 0, close);
  const title = textOf(error.title);
  const description = error.description && textOf(error.description);
  const closeText = text(messages.app.commons.navigation.close);

  if (error.areDifferentProducts) {
    return (
      <BottomPopup
        {...sheet}
        image={<PackageScene packages={['can', 'bottle']} icon="warning" />}
        title={title}
        description={description}
        buttonPrimaryText={text(messages.app.scanner.barcodeless.error.multiple.button.primary)}
        onPrimaryPress={IntercomService.openMultiBrandDetectedArticle}
        buttonCloseText={closeText}
        onClosePress={close}
      />
    );
  }
  if (isBarcodeless && !error.isExplained) return <PhotoErrorPopup {...sheet} failure={goToData} close={close} />;

  if (error.isUniqueQrWanted) {
    return (
      <BottomModalWithContainer {...sheet} accessibilityLabel={title}>
        <ScanCodeUniqueQR scanData={error.scanData} title={title} description={description} onClose={close} />
      </BottomModalWithContainer>
    );
  }
  if (error.scanData && !error.isMonthOver) {
    return (
      <BottomModalWithContainer
        {...sheet}
        accessibilityLabel={title}
        showCloseButtonHeader
        onCloseButtonPress={close}
        backdropToasterComponent={() => <ShoppingListToast isBackdropToast onDismiss={close} />}
        handleComponent={() => (
          <View>
            <View style={styles.bar} />
            <BrandBanner scanData={error.scanData} />
          </View>
        )}
      >
        <ScannedErrorCard
          scanData={error.scanData}
          type={error.errorCode === 'scan_code_has_deposit' ? 'warning' : 'error'}
          title={title}
          description={description}
          defaultImage={DefaultProduct}
        />
      </BottomModalWithContainer>
    );
  }
  return (
    <BottomPopup
      {...sheet}
      image={
        error.isMonthOver ? (
          <PackageScene
            packages={['can', 'carton', 'jar']}
            icon="calendar"
            color={colors.BACKGROUND_HIGHTLIGH_MEDIUM}
          />
        ) : (
          <PackageScene packages={['carton']} icon="warning" />
        )
      }
      title={title}
      description={description}
      buttonCloseText={closeText}
      onClosePress={close}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: 48,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT,
  },
});
