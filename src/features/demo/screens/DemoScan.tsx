import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import { readRefusal } from '#/api/rest/readRefusal';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import { navigate } from '#/core/navigation/navigationService';
import { DEMO_MAP } from '#/core/routes';
import { DummyScanBS } from '#/features/scanner/components/DummyScanBS';
import { GUIBusy } from '#/features/scanner/components/gui/GUIBusy';
import { GUIDefault } from '#/features/scanner/components/gui/GUIDefault';
import { FRAME_SIZE, ScanFrame } from '#/features/scanner/components/gui/ScanFrame';
import { ProductCard } from '#/features/scanner/components/ProductCard';
import { DEMO_CODE, DEMO_CODE_TYPE } from '#/features/scanner/demoScanWorkflows';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { Button } from '#/ui/button/Button';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { scale } from '#/ui/theme/scaling';
import { centred, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { Header } from '../components/Header';
import { ProductPreviewV2 } from '../components/ProductPreviewV2';
import { PulsatingWrapper } from '../components/PulsatingWrapper';
import { Tooltip } from '../components/Tooltip';
import { useHint } from '../useHint';

const { tooltip1, simulateScan: simulateText } = messages.app.scanner.demo;

/** The frame of each phase. The prompt stands where the idle frame has its hint. */
const FRAMES = { steps: GUIDefault, prompt: ScanFrame, busy: GUIBusy, answered: GUIDefault };

/** The demo's first screen: a scan of a drawn package, for which no camera is asked. One visit has one scan. */
export function DemoScan() {
  const { send } = useRequest(ScannerActions2.demoScan);
  const text = useText();
  const [phase, setPhase] = useState<keyof typeof FRAMES>('steps');
  const [items, setItems] = useState<ScanRecord[]>([]);
  const [scanData, setScanData] = useState<ScanRecord>();
  const bagHint = useHint();
  const dropOffHint = useHint();
  const Frame = FRAMES[phase];

  function reportFailure(error: unknown) {
    if (!readRefusal(error).isCancelled) void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DEMO_SCAN_ERROR, { error });
  }

  async function simulateScan() {
    setPhase('busy');
    const code = { code: DEMO_CODE, codeType: DEMO_CODE_TYPE, deviceUID: deviceInfo.deviceUID };
    const answer = await send(code, reportFailure);
    setPhase('answered');
    if (!answer) return;
    setScanData(answer.result);
    setItems([answer.result]);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DEMO_SCAN);
  }

  function closeCard() {
    setScanData(undefined);
    bagHint.showSoon();
  }

  function closeBagTooltip() {
    bagHint.hide();
    dropOffHint.showSoon();
  }

  return (
    <View style={styles.screen}>
      <Header origin="scan" />
      <View style={styles.stage}>
        <View style={styles.centre}>
          {phase !== 'steps' && (
            <FadeInWrapper style={styles.package}>
              <PackageDrawing name="bottle" height={FRAME_SIZE * 0.75} />
            </FadeInWrapper>
          )}
          <Frame />
        </View>
        <ProductPreviewV2
          items={items}
          isBagTooltipVisible={bagHint.isShown}
          isDropoffTooltipVisible={dropOffHint.isShown}
          isAnimationActive={dropOffHint.isShown}
          openCard={setScanData}
          closeBagTooltip={closeBagTooltip}
          onRecyclePress={() => navigate(DEMO_MAP, { items })}
        />
        {phase === 'prompt' && (
          <View style={styles.prompt}>
            <Tooltip visible message={text(tooltip1.title)} description={text(tooltip1.desc)} />
            <PulsatingWrapper style={styles.simulate}>
              <Button onPress={simulateScan}>{text(simulateText)}</Button>
            </PulsatingWrapper>
          </View>
        )}
      </View>
      <ProductCard scanData={scanData} onClose={closeCard} isDemoScan renderCloseAnimation />
      <DummyScanBS
        isVisible={phase === 'steps'}
        onClose={() => setPhase((now) => (now === 'steps' ? 'prompt' : now))}
        isDemoScan
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#D3F3C3' },
  stage: { flex: 1, justifyContent: 'space-between', paddingVertical: scale(20), overflow: 'hidden' },
  centre: { ...StyleSheet.absoluteFill, bottom: sizes.SPACING_XL, ...centred },
  package: { position: 'absolute', transform: [{ rotate: '12deg' }] },
  prompt: { gap: sizes.SPACING_S },
  simulate: { width: '80%', alignSelf: 'center' },
});
