import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from './button/Touchable';
import { AccessibleView } from './layout/AccessibleView';
import { Icon } from './picture/Icon';
import { hexIsDark } from './shade';
import { H5 } from './text/Text';
import { circle, disc, windowWidth } from './theme/scaling';
import { colors, sizes } from './theme/theme';

type Props = {
  label?: string;
  /** Distinct colours, in order. */
  data: readonly string[];
  /** What a screen reader calls them. */
  names?: readonly string[];
  onPress: (color: string) => void;
  /** An index outside the list leaves all of them unchosen. */
  defaultActiveIndex?: number;
};

/** Offers colours for a recycling bag. */
export function ColorSelector({ label, data, names = [], onPress, defaultActiveIndex = 1 }: Props) {
  const [activeIndex, setActiveIndex] = useState(defaultActiveIndex);
  return (
    <AccessibleView role="radiogroup" aria-label={label} style={styles.container}>
      <H5 style={styles.label}>{label}</H5>
      <View style={styles.swatches}>
        {data.map((color, index) => {
          const isActive = index === activeIndex;
          return (
            <Touchable
              key={color}
              role="radio"
              accessibilityLabel={names[index]}
              aria-checked={isActive}
              onPress={() => {
                setActiveIndex(index);
                onPress(color);
              }}
              style={[styles.ring, isActive && styles.activeRing]}
            >
              <View style={[styles.disc, isActive && styles.activeDisc, { backgroundColor: color }]}>
                <Icon name="recycling-bag" size={38} color={hexIsDark(color) ? colors.TEXT_WHITE : colors.TEXT_BLACK} />
              </View>
            </Touchable>
          );
        })}
      </View>
    </AccessibleView>
  );
}

export default ColorSelector;

const GAP = sizes.SPACING_M;
/** Four stand side by side between the screen's margins. */
const DIAMETER = (windowWidth - 2 * sizes.SPACING_BASE) / 4 - GAP;

const styles = StyleSheet.create({
  container: { backgroundColor: colors.TEXT_WHITE },
  label: { marginBottom: sizes.SPACING_XS, color: colors.TEXT_GREY_LIGHT },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: GAP },
  ring: {
    ...disc(DIAMETER),
    marginBottom: sizes.SPACING_BASE,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  activeRing: { borderColor: colors.TEXT_BLACK, backgroundColor: colors.TEXT_WHITE },
  disc: disc(DIAMETER - 2),
  activeDisc: circle(DIAMETER - 10),
});
