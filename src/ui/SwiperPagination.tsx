import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { circle } from './theme/scaling';
import { colors, inRow } from './theme/theme';

type Options = {
  dotActiveColor?: ColorValue;
  styleContainer?: StyleProp<ViewStyle>;
  dotActiveStyle?: StyleProp<ViewStyle>;
  dotInActiveStyle?: StyleProp<ViewStyle>;
};

/** A carousel's page indicator: a dot for each page. `_context` is what the carousel passes on. */
export const SwiperPagination = (
  index: number,
  total: number,
  _context?: unknown,
  { dotActiveColor = colors.BACKGROUND_GREEN_MEDIUM, styleContainer, dotActiveStyle, dotInActiveStyle }: Options = {},
) => (
  <View pointerEvents="none" style={styles.row}>
    <View style={[styles.pill, styleContainer]}>
      {Array.from({ length: total }, (_, page) => (
        <View
          key={page}
          style={[
            styles.dot,
            page === index ? [{ backgroundColor: dotActiveColor }, dotActiveStyle] : dotInActiveStyle,
          ]}
        />
      ))}
    </View>
  </View>
);

export const createSwiperPagination = (options?: Options) => (index: number, total: number, context?: unknown) =>
  SwiperPagination(index, total, context, options);

const styles = StyleSheet.create({
  row: { width: '100%', ...inRow, justifyContent: 'center' },
  pill: {
    top: -40,
    ...inRow,
    justifyContent: 'center',
    paddingVertical: 5,
    paddingLeft: 8,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  dot: { ...circle(8), marginRight: 8, backgroundColor: colors.BORDER_GREY },
});
