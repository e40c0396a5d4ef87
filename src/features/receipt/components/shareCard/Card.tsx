import { useEffect, useRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Flitt } from '#/assets/illustrations/Flitt';
import messages, { useText } from '#/i18n/messages';
import { screenHeight } from '#/platform/windowSize';
import { roomForText, textStyles } from '#/ui/text/textStyles';
import { disc, windowHeight, windowWidth } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { SHEET_HEIGHT } from './shareCardLooks';

const MARGIN = 20;
/** What a low sheet leaves above its controls. */
const ROOM = (SHEET_HEIGHT / 100) * windowHeight - 185;
const SIDE = Math.min(0.42 * screenHeight, windowWidth - 2 * MARGIN, ROOM);
/** The heading type is made for a card of this side; a smaller card has a smaller text. */
const TEXT_SCALE = Math.min(1, SIDE / 350);

/** Fades from the colour that was asked for last to the new one. */
function useFadingColor(color: string, duration: number) {
  const shown = useSharedValue(color);
  const last = useRef(color);
  useEffect(() => {
    if (color === last.current) return;
    shown.set(last.current);
    shown.set(withTiming(color, { duration }));
    last.current = color;
  }, [shown, color, duration]);
  return shown;
}

type Props = {
  text: string;
  colorBackground: string;
  colorText: string;
  /** Of a change of colour, in milliseconds. */
  duration: number;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** The square that users share. */
export function Card({ text: cardText, colorBackground, colorText, duration, styleWrapper }: Props) {
  const text = useText();
  const paper = useFadingColor(colorBackground, duration);
  const ink = useFadingColor(colorText, duration);
  const painted = useAnimatedStyle(() => ({ backgroundColor: paper.value }));
  const written = useAnimatedStyle(() => ({ color: ink.value }));
  return (
    <Animated.View style={[styles.card, styleWrapper, painted]}>
      <Animated.Text allowFontScaling={false} style={[textStyles.h1, styles.text, room, written]}>
        {cardText}
      </Animated.Text>
      <View style={styles.foot}>
        <Animated.Text allowFontScaling={false} style={[textStyles.h5, roomForText(textStyles.h5), written]}>
          {text(messages.app.scannerReceiptShare.card.link)}
        </Animated.Text>
        <View style={styles.mascot}>
          <Flitt width={33} height={32} />
        </View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: SIDE,
    height: SIDE,
    justifyContent: 'space-between',
    padding: 0.069 * SIDE,
    paddingTop: 0.116 * SIDE,
    borderRadius: sizes.RADIUS_L,
  },
  text: { fontSize: textStyles.h1.fontSize * TEXT_SCALE, lineHeight: textStyles.h1.lineHeight * TEXT_SCALE },
  foot: { ...inRow, justifyContent: 'space-between' },
  mascot: { ...disc(48), backgroundColor: colors.BACKGROUND_WHITE },
});
const room = roomForText([textStyles.h1, styles.text]);
