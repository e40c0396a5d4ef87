import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { RECYCLING_GROUPS } from '#/core/constants';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Radio } from '#/ui/listItems/Radio';
import { Icon } from '#/ui/picture/Icon';
import { FN, H5 } from '#/ui/text/Text';
import { circle, isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { centred, colors, inRow, sizes } from '#/ui/theme/theme';
import { RecyclingBagIcon } from '#/features/household/components/RecyclingBagIcon';

type Props = {
  name: string;
  /** How many packages lie in the bag. */
  amount: number;
  members?: number;
  color?: string;
  /** One of `RECYCLING_GROUPS`; the user's own bag has no members to count. */
  type?: string;
  isActive?: boolean;
  isLockEnable?: boolean;
  onPressItem: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

const { packages, member, members: severalMembers } = messages.app.common;

/** One bag among others to choose from. */
export function RecyclingBagModalItem({
  name,
  amount,
  members = 0,
  color,
  type,
  isActive = false,
  isLockEnable = false,
  onPressItem,
  containerStyle,
}: Props) {
  const text = useText();
  const whose =
    type === RECYCLING_GROUPS.PRIVATE
      ? text(messages.app.household.selectBag.privatebag.tag)
      : `${members} ${text(singleOrPlural(members, member, severalMembers))}`;

  return (
    <Touchable
      role="radio"
      aria-checked={isActive}
      testID={name}
      onPress={onPressItem}
      style={[styles.row, containerStyle]}
    >
      <View>
        <RecyclingBagIcon color={color} />
        {isLockEnable && (
          <View style={styles.lock}>
            <Icon name="lock-filled" size={20} color={colors.TEXT_GREY_MEDIUM} />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <H5 numberOfLines={1}>{name}</H5>
        <FN numberOfLines={1} color={colors.TEXT_GREY_LIGHT} style={isSmallScreenHeight600 && styles.smallNote}>
          {`${amount} ${text(packages)} · ${whose}`}
        </FN>
      </View>
      <Radio selected={isActive} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', ...inRow, paddingVertical: sizes.SPACING_S },
  lock: {
    ...circle(24),
    position: 'absolute',
    top: -8,
    right: 8,
    ...centred,
    borderWidth: 2,
    borderColor: colors.BACKGROUND_WHITE,
    backgroundColor: colors.BACKGROUND_GREY_DARK,
  },
  texts: { flex: 1, marginRight: sizes.SPACING_S },
  smallNote: { fontSize: 11 },
});
