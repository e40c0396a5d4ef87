import { StyleSheet, View, type StyleProp, type ViewStyle, type TextStyle } from 'react-native';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { H4, H5, P, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { disc } from '#/ui/theme/scaling';

type Sample = {
  title?: string;
  iconName?: IconName;
  iconStyle?: StyleProp<TextStyle>;
  /** A figure of the statistics, in place of a row of the history. */
  isRecyclingItem?: boolean;
  value?: string;
  circleColor?: string;
  description?: string;
  points?: number;
  co2Value?: string;
  isGlobalMarket?: boolean;
};

type Props = Sample & { numberOfCards?: number; cardScaleFactor?: number; wrapperStyle?: StyleProp<ViewStyle> };

const RISE = 20;

/** A pile of sample cards, which hints at what an empty screen is for. */
export function ProfileTabsEmptyComponent({
  numberOfCards = 3,
  cardScaleFactor = 0.06,
  wrapperStyle,
  ...sample
}: Props) {
  const fromBehind = Array.from({ length: numberOfCards }, (_, index) => numberOfCards - 1 - index);
  return (
    <View aria-hidden style={[styles.pile, wrapperStyle]}>
      {fromBehind.map((depth) => (
        <View
          key={depth}
          style={[
            styles.card,
            depth > 0 && StyleSheet.absoluteFill,
            { transform: [{ translateY: -RISE * depth }, { scale: 1 - depth * cardScaleFactor }] },
          ]}
        >
          {depth === 0 && (sample.isRecyclingItem ? <Figure {...sample} /> : <Item {...sample} />)}
        </View>
      ))}
    </View>
  );
}

const Figure = ({
  iconName = 'recycle',
  iconStyle,
  circleColor = colors.BACKGROUND_CONFIRM_LIGHT,
  title,
  value,
}: Sample) => (
  <>
    <View style={[styles.circle, { backgroundColor: circleColor }]}>
      <Icon name={iconName} size={20} style={iconStyle} />
    </View>
    <View style={styles.texts}>
      <P color={colors.TEXT_GREY_LIGHT} style={styles.large}>
        {title}
      </P>
      <H4 style={styles.large}>{value}</H4>
    </View>
  </>
);

const Item = ({
  iconName = 'recycle',
  iconStyle,
  title,
  description,
  points = 5,
  co2Value,
  isGlobalMarket,
}: Sample) => (
  <>
    <Icon name={iconName} size={22} style={iconStyle} />
    <View style={styles.texts}>
      <H4 style={styles.large}>{title}</H4>
      <PS color={colors.TEXT_GREY_LIGHT}>{description}</PS>
    </View>
    <View style={styles.amounts}>
      {!isGlobalMarket && <H5 color={colors.TEXT_GREEN}>{`+${points}p`}</H5>}
      <H5 color={colors.BRAND_BLUE}>{co2Value}</H5>
    </View>
  </>
);

const styles = StyleSheet.create({
  pile: { marginTop: 100 },
  card: {
    ...inRow,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_XS,
    borderRadius: 12,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 2px 3.84px rgba(0, 0, 0, 0.25)',
  },
  circle: disc(50),
  texts: { flex: 1 },
  large: { fontSize: 15 },
  amounts: { alignItems: 'flex-end' },
});
