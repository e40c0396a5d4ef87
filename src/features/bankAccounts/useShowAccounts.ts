import { StackActions, useNavigation } from '@react-navigation/native';
import { BANK_ACCOUNTS } from '#/core/routes';

/**
 * Leaves the screen that adds an account for the list, so that no way back leads to a form that has been sent. A user
 * who has gone elsewhere meanwhile stays there.
 */
export function useShowAccounts() {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) navigation.dispatch(StackActions.popTo(BANK_ACCOUNTS));
  };
}
