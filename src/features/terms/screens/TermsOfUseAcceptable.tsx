import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { navigate, navigateByName } from '#/core/navigation/navigationService';
import { AUTH } from '#/core/routes';
import { UserActions } from '#/core/user/userSlice';
import { colors } from '#/ui/theme/theme';
import { TermsAndPrivacyScreen } from '../components/TermsAndPrivacyScreen';

/** Lies over the app until the user accepts the changed terms or leaves. */
export function TermsOfUseAcceptable() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();

  function accept() {
    dispatch(UserActions.acceptTerms());
    const { routes, index } = navigation.getState();
    const below = routes[index - 1];
    if (below) navigateByName(below.name);
  }

  /** In one go: the sign-in screens send a user who is still signed in straight back. */
  function exit() {
    navigate(AUTH);
    dispatch(UserActions.logout());
  }

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <TermsAndPrivacyScreen withLastRevised handleAcceptPress={accept} handleCancelPress={exit} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
});
