import { StyleSheet, View } from 'react-native';
import Animated, { SlideInRight } from 'react-native-reanimated';
import type { KnownProduct } from '#/api/records/shoppingList';
import { SHOPPING_CART_ADD_HISTORY_ITEM_STATE as TOUCHES } from '#/core/constants';
import { nameOrCode } from '#/core/text/nameOrCode';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Icon } from '#/ui/picture/Icon';
import { H4, H5, PS } from '#/ui/text/Text';
import { isNarrowScreen } from '#/ui/theme/scaling';
import { centred, colors, inRow, sizes } from '#/ui/theme/theme';
import { ProductPicture } from './ProductPicture';

export type HistoryTouch = (typeof TOUCHES)[keyof typeof TOUCHES];

type Props = {
  data: KnownProduct;
  lastScan: string | undefined;
  isSelect: boolean;
  quantity: number;
  onTouch: (kind: HistoryTouch) => void;
};

const { history, remove } = messages.app.shoppingList;

/** A scan of the user's history, to be ticked and given an amount. */
export function ShoppingListFromHistoryListItem({ data, lastScan, isSelect, quantity, onTouch }: Props) {
  const text = useText();
  return (
    <View style={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={isSelect}
        onPress={() => onTouch(TOUCHES.CHECK)}
        style={[styles.choice, isNarrowScreen && styles.whole]}
      >
        <View style={[styles.box, isSelect && styles.ticked]}>
          {isSelect && <Icon name="check" size={18} color={colors.TEXT_WHITE} />}
        </View>
        <ProductPicture image={data.image} size={48} />
        <View style={styles.texts}>
          <H5>{nameOrCode(data)}</H5>
          {lastScan ? <PS color={colors.TEXT_GREY_LIGHT}>{lastScan}</PS> : null}
        </View>
      </Touchable>
      {isSelect && (
        <Animated.View entering={SlideInRight.duration(300)} style={styles.stepper}>
          <Touchable aria-label={`${text(remove)} 1`} onPress={() => onTouch(TOUCHES.REMOVE)} style={styles.cell}>
            <Icon name="minus" size={20} color={colors.BACKGROUND_GREEN_MEDIUM} />
          </Touchable>
          <AccessibleView aria-live="polite" style={[styles.cell, styles.quantity]}>
            <H4>{quantity}</H4>
          </AccessibleView>
          <Touchable
            aria-label={`${text(history.buttonPartOne)} 1`}
            onPress={() => onTouch(TOUCHES.ADD)}
            style={styles.cell}
          >
            <Icon name="plus" size={20} color={colors.BACKGROUND_GREEN_MEDIUM} />
          </Touchable>
        </Animated.View>
      )}
    </View>
  );
}

const LINE = colors.BACKGROUND_GREY_DARK;

const styles = StyleSheet.create({
  row: {
    ...inRow,
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    minHeight: 64,
    overflow: 'hidden',
    paddingVertical: sizes.SPACING_XXS,
    paddingRight: sizes.SPACING_BASE,
    borderBottomWidth: 1,
    borderBottomColor: LINE,
  },
  choice: { ...inRow, flex: 1, alignSelf: 'stretch', gap: sizes.SPACING_XS, paddingLeft: 19 },
  /** On a narrow phone the amount goes below, or it would leave the texts room for a word a line. */
  whole: { flexBasis: '100%' },
  box: { ...centred, width: 18, height: 18, marginRight: 10, borderRadius: 2, borderWidth: 2, borderColor: LINE },
  ticked: { borderWidth: 0, backgroundColor: colors.TEXT_GREEN },
  texts: { flex: 1 },
  stepper: { ...inRow, marginLeft: sizes.SPACING_XS, borderWidth: 1, borderColor: LINE, borderRadius: sizes.RADIUS_M },
  cell: { ...centred, width: 36, height: 34 },
  quantity: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: LINE },
});
