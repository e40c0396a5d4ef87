import { useEffect, useState } from 'react';
import { back, navigate } from '#/core/navigation/navigationService';
import { SCANNER_INIT } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Popup } from '#/ui/modal/Popup';
import { useAfter } from '#/core/time/useAfter';
import type { ControlScanToolkit } from './ControlScanToolkit';

const { title, description, buttons } = messages.app.confirmScan.overlays.TIMEOUT.modal;

/** The time at the station is over. */
export function OverlayTimeout({ enableStationSearch }: ControlScanToolkit) {
  const text = useText();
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
