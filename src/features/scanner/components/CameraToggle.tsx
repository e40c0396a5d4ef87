import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { ButtonRounded } from '#/ui/button/ButtonRounded';
import { circle, scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { controlBackground } from './controlBackground';

/** The camera changes once the user has made up their mind. */
const DECISION_TIME = 600;

const MODES = [
  { isBarcodeless: false, iconName: 'barcode', mode: 'barcode' },
  { isBarcodeless: true, iconName: 'camera', mode: 'barcodeless' },
] as const;

type Props = {
  /** Photo mode is on. */
  value: boolean;
  onToggle: (isBarcodeless: boolean) => void;
};

/** Chooses between scanning a barcode and taking a photo. */
export function CameraToggle({ value, onToggle }: Props) {
  const text = useText();
  const [chosen, setChosen] = useState(value);
  const [known, setKnown] = useState(value);
  if (value !== known) {
    setKnown(value);
    setChosen(value);
  }

  // It runs on when a code that was in view has hidden the toggle.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  function choose({ isBarcodeless, mode }: (typeof MODES)[number]) {
    setChosen(isBarcodeless);
    clearTimeout(timer.current);
    timer.current = setTimeout(onToggle, DECISION_TIME, isBarcodeless);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_BARCODELESS_SCANNING_MODE, { mode });
  }

  return (
    <View role="radiogroup" style={styles.column}>
      {MODES.map((mode) => {
        const isOn = mode.isBarcodeless === chosen;
        return (
          <ButtonRounded
            key={mode.mode}
            iconName={mode.iconName}
            role="radio"
            accessibilityLabel={text(messages.app.commons[mode.iconName])}
            aria-checked={isOn}
            enabled={isOn}
            styleWrapper={[styles.button, !isOn && styles.off]}
            onPress={() => choose(mode)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_XXS,
    borderRadius: 100,
    ...controlBackground,
  },
  button: { ...circle(scale(40)), backgroundColor: colors.BACKGROUND_WHITE },
  off: { backgroundColor: 'transparent' },
});
