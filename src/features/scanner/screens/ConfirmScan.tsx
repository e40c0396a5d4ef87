import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, type ComponentType } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import { endSteps } from '#/core/navigation/navigationService';
import { CONFIRM_SCAN, STATIONS } from '#/core/routes';
import { useAfter } from '#/core/time/useAfter';
import messages from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { BarcodeScannerStatuses } from '../components/camera/BarcodeScannerStatuses';
import type { ScanHandler } from '../components/camera/useCodeFilter';
import { useStatusMachine } from '../components/camera/useStatusMachine';
import type {
  ControlScanData,
  ControlScanStatus,
  ControlScanToolkit,
} from '../components/controlScan/ControlScanToolkit';
import {
  OverlayConfirmScanError,
  OverlayIntroduction,
  OverlayScanSuccess,
  OverlayTimeout,
} from '../components/controlScan/overlays';
import { OverlayIdle } from '../components/controlScan/OverlayIdle';
import { useIsSessionOver } from '../components/controlScan/useIsSessionOver';
import { GUIBusy } from '../components/gui/GUIBusy';
import { ScanFrame } from '../components/gui/ScanFrame';
import { useDropOffRequest } from '../useDropOffRequest';

const { INTRODUCTION, IDLE, BUSY, CONFIRM_SCAN_SUCCESS, CONFIRM_SCAN_ERROR, CONFIRM_SCAN_TIMEOUT } =
  CONFIRM_SCAN_STATUSES;

const OVERLAYS = {
  [INTRODUCTION]: OverlayIntroduction,
  [IDLE]: OverlayIdle,
  [CONFIRM_SCAN_SUCCESS]: OverlayScanSuccess,
  [CONFIRM_SCAN_ERROR]: OverlayConfirmScanError,
  [CONFIRM_SCAN_TIMEOUT]: OverlayTimeout,
};

const GUIS: Partial<Record<ControlScanStatus, ComponentType>> = {
  [IDLE]: ScanFrame,
  [BUSY]: GUIBusy,
  [CONFIRM_SCAN_SUCCESS]: GUIBusy,
};

/** After the end of the session, until the user is told. */
const GRACE = 1000;

/** The map has let the user in for one drop-off. */
const leave = () => endSteps([STATIONS, CONFIRM_SCAN]);

type Props = Pick<ControlScanToolkit, 'enableStationSearch'>;

/** At a station: one package scanned again proves that the bag is there. */
export function ConfirmScan({ enableStationSearch }: Props) {
  const { run: dropOff } = useDropOffRequest();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const machine = useStatusMachine<ControlScanStatus, ControlScanData>(INTRODUCTION);
  const { status, goTo } = machine;

  const isSessionOver = useIsSessionOver();
  useAfter(isSessionOver && isFocused && status === IDLE, GRACE, () => goTo(CONFIRM_SCAN_TIMEOUT));

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VyHeaderTitle title={messages.app.confirmScan.header.title} />,
      headerLeft: () => <VyHeaderBackButton onPress={leave} />,
      gestureEnabled: false,
    });
  }, [navigation]);

  useEffect(() => {
    if (!isFocused) return;
    return backButton.subscribe(() => {
      leave();
      return true;
    });
  }, [isFocused]);

  const confirm: ScanHandler = ({ value: code }, allow) => {
    goTo(BUSY);
    dropOff({ code }).then(
      (scanData) => goTo(CONFIRM_SCAN_SUCCESS, { scanData }),
      (errorData) => {
        const { isFinal, isCancelled } = readRefusal(errorData);
        // The package may be in the bag by another of its codes.
        allow(isFinal ? 'others' : 'itself');
        if (isCancelled) goTo(IDLE);
        else goTo(CONFIRM_SCAN_ERROR, { errorData });
      },
    );
  };

  const Gui = GUIS[status];
  return (
    <BarcodeScannerStatuses
      machine={machine}
      statusMap={OVERLAYS}
      extras={{ enableStationSearch }}
      gui={Gui && <Gui />}
      isScanning={status === IDLE && !isSessionOver}
      isWaiting={status === BUSY}
      onScan={confirm}
    />
  );
}
