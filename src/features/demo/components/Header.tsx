import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { isInReach, navigate } from '#/core/navigation/navigationService';
import { SCANNER_INIT } from '#/core/routes';
import { PackageScene } from '#/features/scanner/components/drawings/PackageScene';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Icon } from '#/ui/picture/Icon';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { Heading, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { STEP_PAUSE } from '../useHint';

const { navigation, exitConfirmation } = messages.app.scanner.demo;

/** Tells that the demo is running, and is the way out of it. */
export function Header({ origin }: { origin: 'scan' | 'map' | 'receipt' }) {
  const dispatch = useDispatch();
  const text = useText();
  const { top } = useSafeAreaInsets();
  const [isAsking, setIsAsking] = useState(false);

  const closeModal = () => setIsAsking(false);
  const openExitModal = () => (origin === 'receipt' ? exit() : setIsAsking(true));

  function exit() {
    closeModal();
    dispatch(ScannerActions2.setIsDemoScanFinished(true));
    // Meanwhile an answer may replace this screen, and a link lead elsewhere.
    setTimeout(() => isInReach(SCANNER_INIT) && navigate(SCANNER_INIT), STEP_PAUSE);
  }

  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.row}>
        <Heading aria-level={1} color={colors.TEXT_WHITE} style={styles.title}>
          {text(navigation.title)}
        </Heading>
        <Button
          accessibilityLabel={text(exitConfirmation.secondaryButton.text)}
          size={BUTTON_SIZE_TYPES.SMALL}
          analyticsEvent={ANALYTICS_EVENTS.DEMO_EXIT}
          analyticsEventPayload={{ origin }}
          styleWrapper={styles.exit}
          onPress={openExitModal}
        >
          <Icon name="cross" size={20} color={colors.TEXT_WHITE} />
        </Button>
      </View>
      <ExitModal isVisible={isAsking} onClose={closeModal} onExit={exit} />
    </View>
  );
}

type Props = { isVisible: boolean; onClose: () => void; onExit: () => void };

/** Asks the user to stay in the demo. */
export function ExitModal({ isVisible, onClose, onExit }: Props) {
  const text = useText();
  return (
    <DynamicModal isVisible={isVisible} onClose={onClose} handleComponent={() => null} styleContainer={styles.sheet}>
      <View style={styles.picture}>
        <PackageScene packages={['jar', 'bottle', 'can']} icon="currency" color={colors.MAIN_YELLOW_300} />
      </View>
      <Heading style={styles.question}>{text(exitConfirmation.title)}</Heading>
      <PS style={styles.description}>{text(exitConfirmation.desc)}</PS>
      <Button onPress={onClose}>{text(exitConfirmation.primaryButton.text)}</Button>
      <Button variant={BUTTON_VARIANTS.TERTIARY} onPress={onExit}>
        {text(exitConfirmation.secondaryButton.text)}
      </Button>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 2, backgroundColor: colors.MAIN_BLUE_300 },
  row: { height: scale(50), ...inRow, paddingHorizontal: sizes.SPACING_S },
  title: { flex: 1, marginLeft: 46, textAlign: 'center' },
  exit: {
    alignSelf: 'center',
    paddingHorizontal: sizes.SPACING_S,
    paddingVertical: sizes.SPACING_XXS,
    borderRadius: scale(16),
    backgroundColor: colors.MAIN_BLUE_200,
  },
  sheet: { alignItems: 'center', gap: sizes.SPACING_XS },
  picture: { marginTop: sizes.SPACING_BASE },
  question: { textAlign: 'center' },
  description: { width: 270, marginBottom: sizes.SPACING_XS, textAlign: 'center' },
});
