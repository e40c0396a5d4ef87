import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Flitt } from '#/assets/illustrations/Flitt';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { H4, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = {
  visible?: boolean;
  message?: string;
  description?: string;
  /** The side of the bubble that the arrow leaves from. */
  arrowDirection?: keyof typeof arrows;
  /** Moves it along that side: `{ left: '25%' }`. */
  arrowPosition?: ViewStyle;
  hideArrow?: boolean;
  icon?: ReactNode;
  imagePosition?: 'left' | 'right';
  showButton?: boolean;
  buttonText?: string;
  onClose?: () => void;
  tooltipStyle?: StyleProp<ViewStyle>;
};

/** The speech bubble that guides through the demo. */
export function Tooltip({
  visible,
  message = '',
  description,
  arrowDirection = 'bottom',
  arrowPosition,
  hideArrow = false,
  icon = <Flitt width={40} height={40} />,
  imagePosition = 'left',
  showButton = false,
  buttonText,
  onClose,
  tooltipStyle,
}: Props) {
  const text = useText();
  if (!visible) return null;
  return (
    <AccessibleView component={FadeInWrapper} duration={200} role="status" style={[styles.bubble, tooltipStyle]}>
      {!hideArrow && <View style={[styles.arrow, arrows[arrowDirection], arrowPosition]} />}
      <View style={styles.content}>
        <View style={[styles.row, imagePosition === 'right' && styles.reversed]}>
          {icon}
          <View style={styles.texts}>
            <H4>{message}</H4>
            <PS>{description}</PS>
          </View>
        </View>
        {showButton && (
          <Button styleWrapper={styles.button} onPress={() => onClose?.()}>
            {buttonText || text(messages.app.scanner.demo.tooltip5.buttonText)}
          </Button>
        )}
      </View>
    </AccessibleView>
  );
}

/** A square on its corner, of which a triangle of 20 by 10 shows. */
const ARROW = 14;
const OUT = -ARROW / 2;

const arrows = StyleSheet.create({
  top: { top: OUT, left: '50%', marginLeft: OUT },
  bottom: { bottom: OUT, left: '50%', marginLeft: OUT },
  left: { left: OUT, top: '50%', marginTop: OUT },
  right: { right: OUT, top: '50%', marginTop: OUT },
});

const styles = StyleSheet.create({
  bubble: {
    width: '90%',
    alignSelf: 'center',
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 4px 20px rgba(16, 19, 24, 0.16)',
  },
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    backgroundColor: colors.BACKGROUND_WHITE,
    transform: [{ rotate: '45deg' }],
  },
  /** The padding is not the bubble's own: a phone would take it from the percentages of the arrow's place. */
  content: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
  row: { ...inRow, gap: sizes.SPACING_S },
  reversed: { flexDirection: 'row-reverse' },
  texts: { flex: 1 },
  button: { borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_BLACK },
});
