import { useIsFocused } from '@react-navigation/native';
import { useState, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { useAfter } from '#/core/time/useAfter';
import { selectSelectedBagAmount } from '#/features/household/bagSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { colors } from '#/ui/theme/theme';
import { WithPermissionService, type ServiceProps } from '#/ui/permissions/WithPermissionService';
import { useFetchedBag } from '../useFetchedBag';
import { DropoffModal } from './DropoffModal';
import { controlBackground } from './controlBackground';
import { CONTROL_SIZE } from './bagStrip';

/** Leads from the scanner to the drop-off of what was scanned. */
export const DoneScanningButton: ComponentType = WithPermissionService([LocationPermissionsService])(DropOff);

function DropOff({ isGranted, request }: ServiceProps) {
  const text = useText();
  const isBagEmpty = !useSelect(selectSelectedBagAmount);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // A bag whose first request has failed may still come.
  if (isSheetOpen && !isBagEmpty) setIsSheetOpen(false);

  // A press right after the start waits for the bag.
  const isBagAwaited = useFetchedBag().phase === 'awaited';
  const isFocused = useIsFocused();
  const [isWaiting, setIsWaiting] = useState(false);
  if (isWaiting && !isFocused) setIsWaiting(false);
  useAfter(isWaiting && !isBagAwaited, 0, () => void dropOff());

  async function dropOff() {
    setIsWaiting(isBagAwaited);
    if (isBagAwaited) return;
    if (isBagEmpty) return setIsSheetOpen(true);
    if (!isGranted()) {
      await request();
      const decision = isGranted() ? 'approve' : 'reject';
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.PERMISSIONS, { type: 'location', origin: 'scanner', decision });
    }
    // After a refusal the map would ask again at once, and on Android the second one is for good.
    navigate(STATIONS, { startRecycleFromScanner: !LocationPermissionsService.isDenied() });
  }

  return (
    <>
      <Button
        variant={BUTTON_VARIANTS.TERTIARY}
        size={BUTTON_SIZE_TYPES.SMALL}
        iconLeft="recycle-filled"
        testId={testID.scanner_button_doneScanning}
        inProgress={isWaiting}
        analyticsEvent={ANALYTICS_EVENTS.SCANNER_CLICK_DONE_SCANNING}
        analyticsEventPayload={{ buttonState: isBagEmpty ? 'disabled' : 'enabled' }}
        styleWrapper={[styles.button, isBagEmpty && controlBackground]}
        styleText={isBagEmpty && styles.faint}
        iconStyle={isBagEmpty && styles.faint}
        onPress={dropOff}
      >
        {text(messages.app.scanner.demo.preview.button)}
      </Button>
      <DropoffModal isVisible={isSheetOpen} onClose={() => setIsSheetOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  button: { height: CONTROL_SIZE, borderRadius: CONTROL_SIZE / 2 },
  faint: { color: colors.TEXT_WHITE },
});
