import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Picture } from '#/api/records/Picture';
import messages, { useText } from '#/i18n/messages';
import { phonesOnly } from '#/platform/screenReader';
import { Touchable } from '#/ui/button/Touchable';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Icon } from '#/ui/picture/Icon';
import { disc } from '#/ui/theme/scaling';
import { colors, font, inRow, sizes } from '#/ui/theme/theme';
import { LONGEST_NAME, type ProductValues } from '../productValues';
import { ProductPicture } from './ProductPicture';
import { RowField } from './RowField';

export const ROW_HEIGHT = 56;

export type ProductRowProps = ProductValues & {
  completed?: boolean;
  image?: string | Picture;
  /** The row for a new product: it takes the focus. */
  isEntry?: boolean;
  /** Looks as if it had the focus. */
  isMarked?: boolean;
  /** Without it nothing can be typed. */
  onChange?: (change: Partial<ProductValues>) => void;
  onComplete?: () => void;
  /** Offered by a screen reader, whose user can't swipe. */
  onRemove?: () => void;
  handleSubmitEditing?: () => void;
};

/** A product's check, picture, name and amount. */
export function ProductRow(props: ProductRowProps) {
  const {
    name,
    amount,
    completed = false,
    image,
    isEntry,
    isMarked,
    onChange,
    onComplete,
    onRemove,
    handleSubmitEditing,
  } = props;
  const text = useText();
  const [isFocused, setIsFocused] = useState(false);
  const field = { editable: !completed && Boolean(onChange), onFocusChange: setIsFocused };
  const nameLabel = text(messages.app.houseHold.settings.inputLabel);

  return (
    <AccessibleView
      role="group"
      aria-label={isEntry ? text(messages.app.shoppingList.addProduct) : name}
      style={styles.row}
    >
      <Touchable
        role="checkbox"
        aria-checked={completed}
        aria-label={name || nameLabel}
        disabled={!onComplete}
        onPress={onComplete}
        {...(onRemove &&
          phonesOnly({
            accessibilityActions: [{ name: 'remove', label: text(messages.app.shoppingList.remove) }],
            onAccessibilityAction: onRemove,
          }))}
        style={styles.checkArea}
      >
        <View style={[styles.check, completed && styles.checked]}>
          {completed && <Icon name="check" size={18} color={colors.TEXT_WHITE} />}
        </View>
      </Touchable>
      <ProductPicture image={image} size={40} />
      <View style={[styles.fields, field.editable && isFocused && styles.focused, isMarked && styles.focused]}>
        <RowField
          {...field}
          isLong
          autoFocus={isEntry}
          aria-label={nameLabel}
          returnKeyType="done"
          placeholder={nameLabel}
          value={name}
          maxLength={LONGEST_NAME}
          onChangeText={(typed) => onChange?.({ name: typed })}
          onSubmitEditing={() => handleSubmitEditing?.()}
          columnStyle={styles.name}
          style={completed && [styles.done, styles.struck]}
        />
        <RowField
          {...field}
          selectTextOnFocus
          aria-label={text(messages.app.shoppingProduct.quantity)}
          inputMode="numeric"
          returnKeyType="done"
          value={String(amount)}
          onChangeText={(typed) => onChange?.({ amount: Number(typed.replace(/\D/g, '').slice(0, 6)) })}
          columnStyle={styles.amountColumn}
          style={[styles.amount, completed && styles.done]}
        />
      </View>
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, ...inRow, backgroundColor: colors.BACKGROUND_WHITE },
  checkArea: { padding: sizes.SPACING_BASE },
  check: { ...disc(24), borderWidth: 2, borderColor: colors.BACKGROUND_GREY_DARK },
  checked: { borderColor: colors.TEXT_GREEN, backgroundColor: colors.TEXT_GREEN },
  fields: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    marginLeft: sizes.SPACING_BASE,
    borderBottomWidth: 1,
    borderBottomColor: colors.BACKGROUND_GREY_DARK,
  },
  focused: { borderBottomColor: colors.BACKGROUND_GREEN_MEDIUM },
  name: { flex: 1 },
  amountColumn: { width: 56, paddingHorizontal: 10 },
  amount: { textAlign: 'center', fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM, fontWeight: font.FONT_WEIGHT_MEDIUM },
  done: { color: colors.TEXT_GREY_LIGHT },
  struck: { textDecorationLine: 'line-through' },
});
