import { useIsFocused } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ShoppingListRecord } from '#/api/records/shoppingList';
import { selectIsShoppingListTooltipSeen } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { formatDateMMMDDYYYY } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { SHOPPING_PRODUCT_LIST } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectIsOwnEmail } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { FN, H5 } from '#/ui/text/Text';
import { scale, windowWidth } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { ExtendedTooltip } from '#/ui/tooltip/ExtendedTooltip';
import { CountBadge } from './CountBadge';
import { InvolvedMembersPics } from './InvolvedMembersPics';

/** One list of the overview. The first one introduces itself, once on a phone, unless a friend has made it. */
export const ShoppingListItem = memo(function ShoppingListItem({
  item,
  index,
}: {
  item: ShoppingListRecord;
  index: number;
}) {
  const text = useText();
  const dispatch = useDispatch();
  const formatDate = useInLanguage(formatDateMMMDDYYYY);
  const isTooltipSeen = useSelect(selectIsShoppingListTooltipSeen);
  const isOwnEmail = useSelect(selectIsOwnEmail);
  const isInFront = useIsFocused();
  const { name, members, count_products } = item.data;
  const isOfFriend = members.some(({ creator, email }) => creator && email && !isOwnEmail(email));
  const { createdAt, updatedAt } = item.meta?.timestamp ?? {};

  const row = (
    <Touchable
      activeOpacity={0.8}
      onPress={() => navigate(SHOPPING_PRODUCT_LIST, { shoppingListName: name, updatedAt, _id: item._id })}
      style={styles.row}
    >
      <CountBadge products={count_products} members={members?.length} />
      <View style={styles.texts}>
        <H5 numberOfLines={1}>{name}</H5>
        {!!createdAt && <FN color={colors.TEXT_GREY_LIGHT}>{formatDate(createdAt)}</FN>}
      </View>
      <InvolvedMembersPics members={members} maxActualPictures={2} />
      <Icon name="arrow-right" size={22} color={colors.TEXT_GREY_LIGHT} />
    </Touchable>
  );
  if (index > 0 || isTooltipSeen || isOfFriend) return row;

  const { title, description } = messages.app.shoppingList.tooltip;
  return (
    <ExtendedTooltip
      isVisible={isInFront}
      cursorEnabled
      title={text(title)}
      description={text(description)}
      buttonPrimaryText={text(messages.app.commons.navigation.close)}
      onPrimaryPress={() => dispatch(AppSettingsActions.setIsShoppingListTooltipSeen(true))}
    >
      {row}
    </ExtendedTooltip>
  );
});

const styles = StyleSheet.create({
  row: {
    minWidth: windowWidth,
    ...inRow,
    gap: sizes.SPACING_XS,
    paddingVertical: scale(12),
    paddingRight: sizes.SPACING_BASE,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  texts: { flexGrow: 1, width: 0, minHeight: 40, justifyContent: 'center' },
});
