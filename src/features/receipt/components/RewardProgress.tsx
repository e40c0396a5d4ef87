import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Logo } from '#/assets/brand/Logo';
import messages, { useText } from '#/i18n/messages';
import { Modal } from '#/ui/modal/Modal';
import { H4 } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';

const SIZE = 80;
const RING_WIDTH = 6;
const RADIUS = (SIZE - RING_WIDTH) / 2;
const WAY_ROUND = 2 * Math.PI * RADIUS;

const ring = {
  cx: SIZE / 2,
  cy: SIZE / 2,
  r: RADIUS,
  fill: 'none',
  strokeWidth: RING_WIDTH,
  transform: `rotate(-90 ${SIZE / 2} ${SIZE / 2})`, // it begins at the top
};

/** Covers the receipt until its rewards are there; `progress` goes up to 99, and is 0 or null when nothing runs. */
export function RewardProgress({ progress }: { progress: number | null }) {
  const text = useText();
  const label = text(messages.app.recyclingSummary.rewardLoading);
  const share = (progress || 100) / 100; // it fades away with its ring closed
  return (
    <Modal isVisible={Boolean(progress)} accessibilityLabel={label}>
      <View style={styles.box}>
        <View style={styles.ring}>
          <Svg width={SIZE} height={SIZE}>
            <Circle {...ring} stroke={colors.BACKGROUND_CONFIRM_LIGHT} />
            <Circle
              {...ring}
              stroke={colors.BRAND_GREEN_MEDIUM}
              strokeLinecap="round"
              strokeDasharray={[share * WAY_ROUND, WAY_ROUND]}
            />
          </Svg>
          <View style={styles.logo}>
            <Logo width={36} height={38} color={colors.BRAND_GREEN_DARK} />
          </View>
        </View>
        <H4>{label}</H4>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: sizes.SPACING_BASE,
    paddingVertical: sizes.SPACING_M,
    paddingHorizontal: sizes.SPACING_L,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  ring: { width: SIZE, height: SIZE, ...centred },
  logo: { position: 'absolute' },
});
