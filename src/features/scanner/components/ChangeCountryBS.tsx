import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectAppInfoParamsByCountry } from '#/core/appInfo/appInfoSelectors';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectLocale, selectLocaleBeforeMove } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { formatDateYYYYMMDD } from '#/core/dates/formatDate';
import { navigate, reset } from '#/core/navigation/navigationService';
import { AUTH, SCANNER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { UserActions } from '#/core/user/userSlice';
import { marketOf } from '#/features/onboarding/chooseCountry';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { deviceInfo } from '#/services/deviceInfo';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { Icon } from '#/ui/picture/Icon';
import { H2, P, Text } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { fittingLanguage } from './fittingLanguage';
import { useCountryMismatch } from './useCountryMismatch';

const { countryMismatchAlert: texts, commons } = messages.app;

/** Offers users who are in another country to move the app there, too. Once a day is enough. */
export function ChangeCountryBS() {
  const text = useText();
  const dispatch = useDispatch();
  const language = useRequest(UserActions.updateLanguage);
  const paramsByCountry = useSelect(selectAppInfoParamsByCountry);
  const locale = useSelect(selectLocale);
  const earlier = useSelect(selectLocaleBeforeMove);
  const { country: here, listed, isFound, forget } = useCountryMismatch();

  function close() {
    forget();
    dispatch(AppSettingsActions.setCountryMismatchShown({ date: formatDateYYYYMMDD(new Date()), wasVisible: true }));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHANGE_COUNTRY_BS_CLOSE);
  }

  function changeCountry() {
    if (!here) return;
    const { code, name } = here;
    const country = listed ?? { countryCode: code, name };
    const market = listed ? marketOf(listed) : code;
    const lang = fittingLanguage(market, [locale, earlier], paramsByCountry);
    const message = `${text(texts.notification.countrySet)} ${country.name}.`;
    close();
    dispatch(AppNotificationActions.addNotification({ message, variant: 'success', icon: 'check', toaster: true }));
    dispatch(AppSettingsActions.setSecondaryCountry(country));
    dispatch(AppSettingsActions.setCountry(market));
    if (lang !== locale) dispatch(AppSettingsActions.setLocaleBeforeMove(locale));
    dispatch(AppSettingsActions.setLocale(lang));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHANGE_COUNTRY_BS_CHOOSE_NEW_COUNTRY, {
      suggestedCountry: code,
      suggestedLanguage: lang,
    });
    void MixpanelService.setUserProperty({ appCountryCode: code });
    dispatch(UserActions.updateAppData({ app_data: { ...deviceInfo, country: code } }));
    void language.send({ lang });
    reset(SCANNER);
  }

  function chooseAnother() {
    close();
    dispatch(UserActions.logout());
    navigate(AUTH);
  }

  const warn = () =>
    alert(text(texts.functionNotAvailable), text(texts.alertInfo), [
      { text: text(commons.navigation.cancel), style: 'cancel' },
      { text: text(texts.okGotIt), onPress: close },
    ]);

  return (
    <DynamicModal isVisible={isFound} onDismiss={() => isFound && close()} styleContainer={styles.container}>
      <View style={styles.globe}>
        <Icon name="globe" size={44} color={colors.TEXT_HIGHLIGHT} />
      </View>
      <H2>{text(texts.changeCountry)}</H2>
      <P style={styles.centred}>
        {text(texts.looksLike)} <Text type="header-3">{here?.name}.</Text> {text(texts.updateSettings)}
      </P>
      <Button onPress={changeCountry}>{text(texts.yesChange)}</Button>
      <Button
        variant={BUTTON_VARIANTS.SECONDARY}
        iconLeft="log-out"
        iconStyle={styles.black}
        styleText={styles.black}
        analyticsEvent={ANALYTICS_EVENTS.CHANGE_COUNTRY_BS_LOGOUT}
        onPress={chooseAnother}
      >
        {text(texts.logout)}
      </Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={warn}>
        {text(commons.navigation.cancel)}
      </Button>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: sizes.SPACING_S },
  globe: { ...disc(74), backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT },
  centred: { textAlign: 'center' },
  black: { color: colors.TEXT_BLACK },
});
