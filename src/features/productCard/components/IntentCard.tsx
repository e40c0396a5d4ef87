import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { TYPES } from '../productIntents';
import { Touchable } from '#/ui/button/Touchable';
import type { PictureSource } from '#/ui/picture/Illustration';
import { FN, H5, H6 } from '#/ui/text/Text';
import { centred, colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import { CashbackToggle } from './CashbackToggle';
import { LotteryTicketsCard } from './LotteryTicketsCard';
import { PictureDisc } from './PictureDisc';
import { TwinklingStars } from './TwinklingStars';

const STRIP_WIDTH = 30;
const HEIGHT = 96;
/** What a strip's text may take of the card's height. */
const STRIP_LENGTH = HEIGHT - 2 * sizes.SPACING_XXS;

type Props = {
  /** Of what the card lies on; it shows through the card's notches. */
  parentBackgroundColor?: string;
  leftColor?: string;
  /** Stands on the strip. */
  type?: string;
  typeTxtStyle?: StyleProp<TextStyle>;
  title?: string;
  desc?: string | false;
  descNumberOfLines?: number;
  image?: PictureSource;
  /** Without the notches the card is no coupon to tear off. */
  hideIndentation?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  onPress?: () => unknown;
  /** The cashback that the button at the end puts on the user's list. */
  voucherData?: Voucher | false;
  cashbackOrigin?: string;
  lotteryData?: { userTickets: number } | false;
};

/** Presents one reward. */
export function IntentCard({
  parentBackgroundColor = 'white',
  leftColor,
  type,
  typeTxtStyle,
  title,
  desc,
  descNumberOfLines = 1,
  image,
  hideIndentation = false,
  wrapperStyle,
  onPress,
  voucherData,
  cashbackOrigin,
  lotteryData,
}: Props) {
  const cashback = type === TYPES.CASHBACK && voucherData;
  const notch = { backgroundColor: parentBackgroundColor };
  return (
    <View style={[styles.card, wrapperStyle]}>
      <Touchable activeOpacity={0.8} onPress={onPress} style={styles.row}>
        <View style={[styles.strip, { backgroundColor: leftColor }]}>
          <H6 numberOfLines={1} style={[styles.type, !hideIndentation && styles.besideNotch, typeTxtStyle]}>
            {type}
          </H6>
        </View>
        <View style={styles.body}>
          <View>
            <PictureDisc source={image} />
            <TwinklingStars />
          </View>
          <View style={[styles.texts, cashback && styles.besideButton]}>
            <H5 numberOfLines={2}>{title}</H5>
            {desc ? (
              <FN numberOfLines={descNumberOfLines} color={colors.TEXT_GREY_LIGHT}>
                {desc}
              </FN>
            ) : null}
            {lotteryData && <LotteryTicketsCard userTickets={lotteryData.userTickets} />}
          </View>
        </View>
      </Touchable>
      {!hideIndentation && (
        <>
          <View style={[styles.notch, styles.notchLeft]}>
            <View style={[styles.hole, notch]} />
          </View>
          <View style={[styles.notch, styles.notchRight]}>
            <View style={[styles.hole, styles.holeRight, notch]} />
          </View>
        </>
      )}
      {cashback && <CashbackToggle coupon={cashback} origin={cashbackOrigin} style={styles.button} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', minHeight: HEIGHT },
  row: { flexGrow: 1, flexDirection: 'row' },
  strip: {
    width: STRIP_WIDTH,
    ...centred,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderBottomLeftRadius: sizes.RADIUS_L,
  },
  /** Reads upwards. */
  type: {
    width: STRIP_LENGTH,
    maxWidth: STRIP_LENGTH,
    textAlign: 'center',
    textTransform: 'uppercase',
    transform: [{ rotate: '-90deg' }],
  },
  besideNotch: { marginLeft: 6 },
  body: {
    flex: 1,
    ...inRow,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    ...outlined,
    borderLeftWidth: 0,
    borderTopRightRadius: sizes.RADIUS_L,
    borderBottomRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  texts: { flex: 1 },
  besideButton: { paddingRight: 40 },
  notch: { position: 'absolute', top: '50%', width: 6, height: 12, marginTop: -6, overflow: 'hidden' },
  notchLeft: { left: 0, alignItems: 'flex-end' },
  notchRight: { right: 0 },
  hole: { width: 12, height: 12, borderRadius: 6 },
  holeRight: outlined,
  button: { position: 'absolute', right: 12, top: '50%', marginTop: -16 },
});
