import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectShouldShowVerifyPhoneNotification } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { colors, sizes } from '#/ui/theme/theme';
import { ToasterSuccess } from '#/ui/toaster/toasters';
import { AccountSections } from '../components/AccountSections';
import { SettingsLinks } from '../components/SettingsLinks';
import { VyAppDetails } from '../components/VyAppDetails';

const hidePhoneNews = () => UserActions.setShouldShowPhoneVerifyNotification(false);

export function Settings({ form }: { form?: string }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const text = useText();
  const hasPhoneNews = useSelect(selectShouldShowVerifyPhoneNotification);
  // A form sends what another phone may have changed, too.
  useFetched(UserActions.getProfile, { eachVisit: true });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <HeaderInfo onPress={() => IntercomService.openAccountSettingsArticle()} />,
    });
  }, [navigation]);

  useEffect(() => () => void dispatch(hidePhoneNews()), [dispatch]);

  function logOut() {
    dispatch(AppSettingsActions.setLocalPoints(null));
    dispatch(UserActions.logout());
  }

  return (
    <View style={styles.screen}>
      {hasPhoneNews && (
        <View style={styles.news}>
          <ToasterSuccess
            icon="check"
            title={text(messages.app.phoneVerifyCode.successNotification)}
            onActionPress={() => dispatch(hidePhoneNews())}
          />
        </View>
      )}
      <ScrollContainer testID="settings-scroll" keyboardAware contentContainerStyle={styles.list}>
        <AccountSections form={form} />
        <SettingsLinks />
        <View style={styles.end}>
          <Button
            testId="btn-logout"
            variant={BUTTON_VARIANTS.SECONDARY}
            iconLeft="log-out"
            analyticsEvent={ANALYTICS_EVENTS.CLICK_SETTINGS_LOGOUT}
            onPress={logOut}
          >
            {text(messages.app.settings.other.logout)}
          </Button>
          <VyAppDetails />
        </View>
      </ScrollContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  news: { paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XS },
  list: { gap: sizes.SPACING_M, padding: sizes.SPACING_BASE },
  end: { gap: sizes.SPACING_XS },
});
