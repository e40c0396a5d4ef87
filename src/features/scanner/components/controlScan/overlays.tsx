import { useEffect, useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import { CONFIRM_SCAN_SUCCESS_NAVIGATION_DELAY, SIDES } from '#/core/limits';
import { back, navigate, replace } from '#/core/navigation/navigationService';
import { SCANNER_INIT, SCANNER_RECEIPT } from '#/core/routes';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Overlay } from '#/ui/blocks/Overlay';
import { Popup } from '#/ui/modal/Popup';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { colors } from '#/ui/theme/theme';
import { ToasterSuccess } from '#/ui/toaster/toasters';
import { PackageScene } from '../drawings/PackageScene';
import { useAfter } from '#/core/time/useAfter';
import type { ControlScanToolkit } from './ControlScanToolkit';
import { SlideIn } from './SlideIn';

const { INTRODUCTION, TIMEOUT, SCAN_SUCCESS } = messages.app.confirmScan.overlays;

/** Says what the control is for. */
export function OverlayIntroduction({ goTo }: ControlScanToolkit) {
  const text = useText();
  const [isOpen, setIsOpen] = useState(true);
  useAfter(!isOpen, 400, () => goTo(CONFIRM_SCAN_STATUSES.IDLE));
  return (
    <Popup
      isVisible={isOpen}
      image={<PackageScene packages={['carton', 'can']} icon="scanner" color={colors.BACKGROUND_GREEN_MEDIUM} />}
      title={text(INTRODUCTION.title)}
      description={text(INTRODUCTION.description)}
      buttonPrimaryText={text(INTRODUCTION.buttons.goIt)}
      primaryTestId={testID.ControlScan_btn_gotIt}
      onPrimaryPress={() => setIsOpen(false)}
    />
  );
}

/** The packages are dropped off: their receipt follows. */
export function OverlayScanSuccess({ goToData }: ControlScanToolkit) {
  const text = useText();
  useAfter(true, CONFIRM_SCAN_SUCCESS_NAVIGATION_DELAY, () =>
    replace(SCANNER_RECEIPT, { scans: goToData?.scanData?.supportedMaterialScans ?? [] }),
  );
  return (
    <Overlay>
      <SlideIn side={SIDES.TOP}>
        <ToasterSuccess icon="check" title={text(SCAN_SUCCESS.toaster.text)} />
      </SlideIn>
    </Overlay>
  );
}

/** Says why the package was no proof. Other failures have had their popup already. */
export function OverlayConfirmScanError({ goTo, goToData }: ControlScanToolkit) {
  const text = useText();
  const { message: title, text: description } = readRefusal(goToData?.errorData);
  const [isOpen, setIsOpen] = useState(Boolean(title));
  useAfter(!isOpen, 550, () => goTo(CONFIRM_SCAN_STATUSES.IDLE));
  return (
    <BottomPopup
      isVisible={isOpen}
      image={<PackageScene packages={['carton']} icon="warning" />}
      title={title}
      description={description}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={() => setIsOpen(false)}
    />
  );
}

/** The time at the station is over. */
export function OverlayTimeout({ enableStationSearch }: ControlScanToolkit) {
  const text = useText();
  const { title, description, buttons } = TIMEOUT.modal;
  const [answer, setAnswer] = useState<'close' | 'reconnect'>();
  useEffect(() => void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_STATION_SESSION_END), []);
  useAfter(answer === 'reconnect', 300, () => {
    back();
    enableStationSearch?.();
  });

  function close() {
    setAnswer('close');
    navigate(SCANNER_INIT);
  }

  return (
    <Popup
      isVisible={!answer}
      title={text(title)}
      description={text(description)}
      buttonPrimaryText={enableStationSearch && text(buttons.reconnect)}
      onPrimaryPress={() => setAnswer('reconnect')}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={close}
    />
  );
}
