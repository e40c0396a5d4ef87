import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Loader } from '../Loader';
import { H5 } from '../text/Text';
import { disc } from '../theme/scaling';
import { colors } from '../theme/theme';
import { BagDrawing } from './BagDrawing';
import { Touchable } from './Touchable';

const MAX_SHOWN = 99;

type Props = {
  /** How many items are in the bag. */
  value?: number;
  inProgress?: boolean;
  onPress?: () => void;
};

/** Opens the recycling bag, and counts what is in it. */
export function RecyclingBag({ value = 0, inProgress = false, onPress }: Props) {
  const text = useText();
  const isFilled = value > 0;
  const isLarge = value > MAX_SHOWN;
  const color = isFilled ? colors.TEXT_BLACK : colors.TEXT_WHITE;
  return (
    <Touchable
      accessibilityLabel={`${text(messages.app.houseHold.privateBag)}, ${value}`}
      aria-busy={inProgress}
      onPress={onPress}
      style={[styles.button, isFilled && styles.buttonFilled]}
    >
      {inProgress ? (
        <Loader aria-hidden color={isFilled ? colors.TEXT_WHITE : colors.TEXT_BLACK} />
      ) : (
        <>
          <BagDrawing isFilled={isFilled} />
          <View style={[styles.badge, isFilled && styles.badgeFilled, isLarge && styles.badgeLarge]}>
            <H5 style={[styles.value, { color }, isLarge && styles.valueLarge]}>{isLarge ? `${MAX_SHOWN}+` : value}</H5>
          </View>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { ...disc(64), backgroundColor: colors.BACKGROUND_GREY_DARK },
  buttonFilled: { backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  badge: { ...disc(24), position: 'absolute', zIndex: 1, top: 0, right: 0, backgroundColor: colors.BACKGROUND_BLACK },
  badgeFilled: { backgroundColor: colors.BRAND_YELLOW },
  badgeLarge: { width: 32 },
  value: { top: 1, textAlign: 'center' },
  valueLarge: { fontSize: 12 },
});
