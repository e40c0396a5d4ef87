import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import { back } from '#/core/navigation/navigationService';
import messages from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import type { ScannedCode } from '#/platform/camera';
import { PERMISSION_TYPES_FOR_HOC } from '#/services/permissions/gateKinds';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { WithPermissions } from '#/ui/permissions/WithPermissions';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import type {
  ControlScanData,
  ControlScanOverlay,
  ControlScanStatus,
  ControlScanToolkit,
} from '../components/controlScan/ControlScanToolkit';
import { OverlayConfirmScanError } from '../components/controlScan/OverlayConfirmScanError';
import { OverlayIdle } from '../components/controlScan/OverlayIdle';
import { OverlayIntroduction } from '../components/controlScan/OverlayIntroduction';
import { OverlayScanSuccess } from '../components/controlScan/OverlayScanSuccess';
import { OverlayTimeout } from '../components/controlScan/OverlayTimeout';
import { useIsSessionOver } from '../components/controlScan/useIsSessionOver';
import { GUIBusy } from '../components/gui/GUIBusy';
import { GUISuccess } from '../components/gui/GUISuccess';
import { ScanFrame } from '../components/gui/ScanFrame';
import { useAfter } from '#/core/time/useAfter';
import { useCodeFilter } from '../components/useCodeFilter';
import { useIsInFront } from '../components/useIsInFront';
import { VisionScanner } from '../components/VisionScanner';
import { ScannerActions2 } from '../scannerSlice';

const { INTRODUCTION, IDLE, BUSY, CONFIRM_SCAN_SUCCESS, CONFIRM_SCAN_ERROR, CONFIRM_SCAN_TIMEOUT } =
  CONFIRM_SCAN_STATUSES;

type StatusView = { gui?: ComponentType; overlay?: ControlScanOverlay };

const VIEWS: Record<ControlScanStatus, StatusView> = {
  [INTRODUCTION]: { overlay: OverlayIntroduction },
  [IDLE]: { gui: ScanFrame, overlay: OverlayIdle },
  [BUSY]: { gui: GUIBusy },
  [CONFIRM_SCAN_SUCCESS]: { gui: GUISuccess, overlay: OverlayScanSuccess },
  [CONFIRM_SCAN_ERROR]: { overlay: OverlayConfirmScanError },
  [CONFIRM_SCAN_TIMEOUT]: { overlay: OverlayTimeout },
};

/** After the end of the session, until the user is told. */
const GRACE = 1000;

const leave = () => back(2);

type Props = { route: { params?: Pick<ControlScanToolkit, 'enableStationSearch'> } };

function ControlScan({ route }: Props) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isInFront = useIsInFront(() => undefined);
  const [isTorchOn, setTorch] = useState(false);
  const [{ status, goToData }, setShown] = useState<{ status: ControlScanStatus; goToData: ControlScanData }>({
    status: INTRODUCTION,
    goToData: {},
  });
  const goTo: ControlScanToolkit['goTo'] = (next, data = {}) => setShown({ status: next, goToData: data });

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

  const isNewCode = useCodeFilter(status === IDLE);
  function confirm({ value: code }: ScannedCode) {
    if (!isNewCode(code)) return;
    goTo(BUSY);
    dispatch(
      ScannerActions2.confirmScan(
        { code },
        (scanData) => goTo(CONFIRM_SCAN_SUCCESS, { scanData }),
        (errorData) => goTo(CONFIRM_SCAN_ERROR, { errorData }),
      ),
    );
  }

  if (!isFocused || !isInFront) return <View style={styles.off} />;
  const { gui: Gui, overlay: StatusOverlay } = VIEWS[status];
  const { enableStationSearch } = route.params ?? {};
  return (
    <VisionScanner
      isTorchOn={isTorchOn}
      onScan={status === IDLE && !isSessionOver ? confirm : undefined}
      gui={Gui && <Gui />}
    >
      {StatusOverlay && <StatusOverlay {...{ goToData, goTo, isTorchOn, setTorch, enableStationSearch }} />}
    </VisionScanner>
  );
}

/** At a station: one package scanned again proves that the bag is there. */
export const ConfirmScan = withStatusBarColor(
  WithPermissions({ permissions: [{ type: PERMISSION_TYPES_FOR_HOC.CAMERA, required: true, fullScreen: true }] })(
    ControlScan,
  ),
);

const styles = StyleSheet.create({ off: { flex: 1, backgroundColor: 'black' } });
