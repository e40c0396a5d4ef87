import { useIsFocused, useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { selectIsGlobalMarket, selectIsShowBrazeContentCardScanner } from '#/core/appInfo/accessLevels';
import { useHasBeen } from '#/core/components/useHasBeen';
import { useWhen } from '#/core/components/useWhen';
import { SCANNER_STATUSES } from '#/core/constants';
import { selectPermissions } from '#/core/device/deviceSelectors';
import { useSelect } from '#/core/store/useSelect';
import { RateBannerModal } from '../components/feedback/RateBannerModal';
import { TriggerChallengeBottomSheet } from '#/features/challenges/components/TriggerChallengeBottomSheet';
import { BrazeContentCard } from '#/features/marketing/components/BrazeContentCard';
import { BrazeContentCardOverlay } from '#/features/marketing/components/BrazeContentCardOverlay';
import messages, { useText } from '#/i18n/messages';
import { IntroducingHouseholdModal } from '#/features/household/components/IntroducingHouseholdModal';
import { selectIsHouseholdIntroductionDue } from '#/features/household/popupSelectors';
import { CrowdsourcedPackages } from '#/features/packageData/components/CrowdsourcedPackages';
import { selectIsCrowdsourcedPackagesModalVisible } from '#/features/packageData/crowdsourcedPackagesSelectors';
import { CrowdsourcedPackageActions } from '#/features/packageData/crowdsourcedPackagesSlice';
import { Motion } from '#/platform/motion';
import { useWindowSize } from '#/platform/windowSize';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { scale } from '#/ui/theme/scaling';
import { ChangeCountryBS } from '../components/ChangeCountryBS';
import { DoneScanningButton } from '../components/DoneScanningButton';
import { MLScannerStatuses } from '../components/MLScannerStatuses';
import { OverlayIdleML } from '../components/OverlayIdleML';
import { OverlayScanError } from '../components/OverlayScanError';
import { OverlayScanSuccess } from '../components/OverlayScanSuccess';
import { ProductPreviewV2 } from '../components/ProductPreviewV2';
import { ScannerGamificationHeader } from '../components/ScannerGamificationHeader';
import type { StatusMap } from '../components/ScannerToolkit';
import { PendingLinkLoader } from '../components/PendingLinkLoader';
import { useDemoRedirect } from '../components/useDemoRedirect';
import { useScannerStatus } from '../components/useScannerStatus';
import { useScanRequests } from '../components/useScanRequests';
import { selectIsFeedbackModalVisible, selectIsTriggerChallengeModalVisible } from '../scannerSelectors';
import { ScannerActions2 } from '../scannerSlice';

const { IDLE, BUSY, SCAN_SUCCESS, SCAN_ERROR } = SCANNER_STATUSES;

const OVERLAYS: StatusMap = {
  [IDLE]: OverlayIdleML,
  [SCAN_SUCCESS]: OverlayScanSuccess,
  [SCAN_ERROR]: OverlayScanError,
};

const STILL = { from: 0, to: 0 };

/** The heart of the app: point the camera at a package, and see what it is worth. */
export function Scanner() {
  const dispatch = useDispatch();
  const text = useText();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isFocused = useIsFocused();
  const { width } = useWindowSize();
  const isSignedIn = useSelect(selectIsAuthSuccess);
  const isFeedbackOpen = useSelect(selectIsFeedbackModalVisible);
  const areQuestionsOpen = useSelect(selectIsCrowdsourcedPackagesModalVisible);
  const isGlobalMarket = useSelect(selectIsGlobalMarket);
  const hasCamera = useSelect(selectPermissions).camera === 'granted';
  const isHouseholdIntroductionDue = useSelect(selectIsHouseholdIntroductionDue);
  const hasMarketing = useSelect(selectIsShowBrazeContentCardScanner);
  const wasChallengeOffered = useHasBeen(useSelect(selectIsTriggerChallengeModalVisible));
  const machine = useScannerStatus();
  const { status, goTo } = machine;
  const { scanCode, scanPhoto } = useScanRequests(goTo);

  const [belowTooltip, setBelowTooltip] = useState(STILL);
  const makeRoom = (height: number) =>
    setBelowTooltip((last) => (last.to === height ? last : { from: last.to, to: height }));

  useWhen(isSignedIn, () => dispatch(ScannerActions2.initScannerPage()));

  useEffect(() => {
    if (isSignedIn) navigation.setParams({ isGlobalMarket });
  }, [navigation, isSignedIn, isGlobalMarket]);

  const closeFeedback = () => void dispatch(ScannerActions2.setIsFeedbackModalVisible(false));
  const closeQuestions = () => void dispatch(CrowdsourcedPackageActions.setIsCrowdsourcedPackagesModalVisible(false));

  function leaveApp() {
    if (isFocused && status !== IDLE) goTo(IDLE);
    else if (isFeedbackOpen) closeFeedback();
  }

  /** What was shown has been seen. An answer still on its way is there when the user comes back. */
  const leave = useEffectEvent(() => {
    if (status !== BUSY) goTo(IDLE);
  });
  useEffect(() => (isFocused ? () => leave() : undefined), [isFocused]);

  const isDemoPending = useDemoRedirect();
  if (isDemoPending) return <PendingLinkLoader />;

  return (
    <View style={styles.screen}>
      <UnseenHeading title={text(messages.app.bottomTabbar.scanner.text)} />
      <ScannerGamificationHeader onTooltip={makeRoom} />
      <View style={styles.camera}>
        {hasMarketing && <BrazeContentCard place="SHOW_SCANNER" position="absolute" style={styles.marketing} />}
        {hasMarketing && <BrazeContentCardOverlay place="SHOW_SCANNER_OVERLAY" />}
        <Motion
          of="translateY"
          {...(hasCamera ? belowTooltip : STILL)}
          duration={300}
          style={[styles.top, hasCamera ? styles.floating : { marginTop: belowTooltip.to }]}
        >
          <View style={{ width: width / 2 }}>
            <ProductPreviewV2 />
          </View>
          <DoneScanningButton />
        </Motion>
        <MLScannerStatuses
          machine={machine}
          statusMap={OVERLAYS}
          onScan={scanCode}
          onPhoto={scanPhoto}
          onLeave={leaveApp}
        />
      </View>
      {isFocused && wasChallengeOffered && <TriggerChallengeBottomSheet />}
      <RateBannerModal isVisible={isFeedbackOpen} onClosePress={closeFeedback} />
      <CrowdsourcedPackages isVisible={areQuestionsOpen} onClosePress={closeQuestions} />
      <ChangeCountryBS />
      <IntroducingHouseholdModal isVisible={isHouseholdIntroductionDue && isFocused} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  camera: { flex: 1, backgroundColor: 'black' },
  top: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: scale(20),
    paddingRight: 10,
    pointerEvents: 'box-none',
  },
  /** Its controls are made for a dark ground, so it floats over the camera only. The permission's page moves with it. */
  floating: { position: 'absolute', zIndex: 1 },
  /** Below the bag and its button. */
  marketing: { top: 56 + scale(20) },
});
