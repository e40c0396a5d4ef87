import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { useAriaLiveOnChange } from '#/platform/screenReader';
import { Button } from '#/ui/button/Button';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { onceVisible } from '#/ui/sheet/onceVisible';
import { Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { StepPicture, type Scene } from './drawings/StepPicture';

const { demo } = messages.app.scanner;

const SLIDE = { from: 300, duration: 300 };

type Step = { texts: { title: TextDescriptor; desc: TextDescriptor }; scene: Scene; isStill?: boolean };

const STEPS: Step[] = [
  { texts: demo.step1, scene: 'scan', isStill: true },
  { texts: demo.step2, scene: 'photo' },
  { texts: demo.step3, scene: 'station' },
  { texts: demo.step4, scene: 'reward' },
];
/** Only the guided demo has it. */
const READY: Step = { texts: demo.step5, scene: 'scan', isStill: true };

type Props = { isVisible: boolean; onClose: () => void; isDemoScan?: boolean };

/** Tells in a few steps how the scanner works. */
export const DummyScanBS = onceVisible(StepsSheet);

function StepsSheet({ isVisible, onClose, isDemoScan = false }: Props) {
  const text = useText();
  const [index, setIndex] = useState(0);
  const live = useAriaLiveOnChange(index);
  const offset = useSharedValue(0);
  const slid = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));

  const steps = isDemoScan ? [...STEPS, READY] : STEPS;
  const step = steps[index]!;
  const { texts, scene, isStill } = step;
  const isLast = index === steps.length - 1;
  const lastText = isDemoScan ? demo.step5.buttonText : demo.summary.action.scanning.title;

  function next() {
    if (isLast) return onClose();
    offset.set(SLIDE.from);
    offset.set(withTiming(0, { duration: SLIDE.duration }));
    setIndex(index + 1);
  }

  function startScanning() {
    setIndex(0);
    onClose();
  }

  return (
    <DynamicModal
      isVisible={isVisible}
      onClose={startScanning}
      showCloseButtonHeader
      onCloseButtonPress={onClose}
      handleComponent={() => <StepPicture key={index} scene={scene} isStill={isStill} />}
      styleContainer={styles.container}
    >
      <Animated.View style={slid}>
        <AccessibleView aria-live={live} style={styles.texts}>
          <Heading style={styles.title}>{text(texts.title)}</Heading>
          <PS style={styles.description}>{text(texts.desc)}</PS>
        </AccessibleView>
      </Animated.View>
      <Button about={index} styleWrapper={step !== READY && styles.black} onPress={next}>
        {text(isLast ? lastText : demo.step4.buttonText)}
      </Button>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: sizes.SPACING_BASE, overflow: 'hidden' },
  texts: { alignItems: 'center', gap: sizes.SPACING_XS, minHeight: 128 },
  title: { textAlign: 'center' },
  description: { width: 270, textAlign: 'center' },
  black: { backgroundColor: colors.BACKGROUND_BLACK },
});
