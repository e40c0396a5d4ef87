import { StyleSheet, View } from 'react-native';
import { useWindowSize } from '#/platform/windowSize';
import { Button, type ButtonProps } from '#/ui/button/Button';
import { PS } from '#/ui/text/Text';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { cardStyles } from './cardStyles';

type Props = Pick<ButtonProps, 'analyticsEvent' | 'analyticsEventPayload'> & {
  description: string;
  buttonText: string;
  onRecyclePress: () => void;
};

/** Stands in place of the cards while the bag is empty. */
export function StationEmptyState({ description, buttonText, onRecyclePress, ...event }: Props) {
  const { width } = useWindowSize();
  return (
    <View style={styles.strip}>
      <PS style={styles.description}>{description}</PS>
      <Button
        {...event}
        styleWrapper={[cardStyles.tight, { width: width * 0.44 }]}
        styleText={cardStyles.label}
        onPress={() => onRecyclePress()}
      >
        {buttonText}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    minHeight: windowHeight / 10,
    ...inRow,
    gap: sizes.SPACING_XS,
    paddingVertical: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  description: { flex: 1 },
});
