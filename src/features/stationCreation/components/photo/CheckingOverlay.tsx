import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Logo } from '#/assets/brand/Logo';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { Modal } from '#/ui/modal/Modal';
import { H5 } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { CLASSIFIER_TIMEOUT } from '../../PeltarionService';
import { CameraDrawing } from '../drawings';

const { checking, checkDone } = messages.app.mlImageReview;
const SIZE = 80;
const THICKNESS = 6;
const RADIUS = (SIZE - THICKNESS) / 2;
const WAY_ROUND = 2 * Math.PI * RADIUS;

/** Shows while a photo is being judged, and for a moment after it was accepted. */
export function CheckingOverlay({ phase }: { phase?: 'checking' | 'done' }) {
  const text = useText();
  // The last one stays while it fades.
  const [shown, setShown] = useState(phase);
  if (phase && phase !== shown) setShown(phase);
  const title = text(shown === 'done' ? checkDone : checking);

  return (
    <Modal
      isVisible={Boolean(phase)}
      accessibilityLabel={title}
      onBackButtonPress={() => back()}
      styleContainer={styles.box}
    >
      {shown === 'done' ? <CameraDrawing size={SIZE} /> : <Ring />}
      <H5 aria-live="polite">{title}</H5>
    </Modal>
  );
}

/** Fills in the time that the classifier is given. */
function Ring() {
  const [percent, setPercent] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setPercent((last) => Math.min(100, last + 1)), CLASSIFIER_TIMEOUT / 100);
    return () => clearInterval(timer);
  }, []);

  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none', strokeWidth: THICKNESS };
  return (
    <View style={styles.ring}>
      <View style={styles.track}>
        <Svg width={SIZE} height={SIZE}>
          <Circle {...ring} stroke={colors.BACKGROUND_GREY_DARK} />
          <Circle
            {...ring}
            stroke={colors.BACKGROUND_GREEN_MEDIUM}
            strokeLinecap="round"
            strokeDasharray={[(WAY_ROUND * percent) / 100, WAY_ROUND]}
          />
        </Svg>
      </View>
      <Logo width={45} height={45} color={colors.BRAND_GREEN_DARK} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: windowWidth * 0.6,
    alignItems: 'center',
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_M,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  ring: { width: SIZE, height: SIZE, ...centred },
  track: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
});
