import { StyleSheet, View } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { SHOPPING_LIST_QR_SHARE, SHOPPING_LIST_SETTINGS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { colors, sizes } from '#/ui/theme/theme';

const INVITE = { icon: 'invite', route: SHOPPING_LIST_QR_SHARE, label: messages.app.shoppingListInvite.title } as const;
const SETTINGS = {
  icon: 'settings',
  route: SHOPPING_LIST_SETTINGS,
  label: messages.app.shoppingList.title.settings,
} as const;

/** Both screens work on the list that the store holds, so the buttons are `disabled` until it is the right one. */
export function HeaderRightShopping({ withoutSettings = false, disabled = false }) {
  const text = useText();
  return (
    <View style={styles.row}>
      {(withoutSettings ? [INVITE] : [INVITE, SETTINGS]).map(({ icon, route, label }) => (
        <Touchable
          key={icon}
          aria-label={text(label)}
          disabled={disabled}
          onPress={() => navigate(route)}
          style={styles.button}
        >
          <Icon name={icon} size={25} color={colors.TEXT_GREEN} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingRight: sizes.SPACING_XS },
  button: { padding: sizes.SPACING_XS },
});
