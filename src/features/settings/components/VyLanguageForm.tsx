import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectAppInfoParamsByCountry } from '#/core/appInfo/appInfoSelectors';
import { selectLocale, selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { COUNTRY_MAP, LANGUAGES } from '#/core/config/locales';
import { useSelect } from '#/core/store/useSelect';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Beta } from '#/ui/Beta';
import { Form } from '#/ui/form/Form';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { ChoiceField } from './ChoiceField';
import { FormColumn } from './FormColumn';
import { SaveButton } from './SaveButton';

type Values = { language: string; country: string };

export const betaTag = () => <Beta style={styles.beta} styleText={styles.betaText} />;

/** Switches the app at once to one of the market's languages; the service is told afterwards. */
export function VyLanguageForm() {
  const dispatch = useDispatch();
  const text = useText();
  const update = useRequest(UserActions.updateLanguage);
  const locale = useSelect(selectLocale);
  const { countryCode: country } = useSelect(selectSelectedCountry);
  const market = useSelect(selectAppInfoParamsByCountry)?.[COUNTRY_MAP[country] ?? ''];

  const options = LANGUAGES.filter(({ value }) => market?.allowedLanguages?.includes(value)).map(
    ({ value, icon, label, isBeta }) => ({ value, icon, isBeta, label: text(label) }),
  );
  const labelOf = (code?: string) => options.find(({ value }) => value === code)?.label;

  function save({ language: lang }: Values) {
    dispatch(AppSettingsActions.setLocale('sv'));
    dispatch(AppSettingsActions.setLocale(lang));
    void update.send({ lang });
  }

  return (
    <Form<Values> name="languageInfo" initialValues={{ language: locale, country }} reinitialize onSubmit={save}>
      {({ values }) => (
        <FormColumn>
          <ChoiceField
            name="language"
            label={text(messages.app.form.field.language.title)}
            options={options}
            customLabel={labelOf(values.language) ?? labelOf(market?.defaultLanguage)}
            RHSChildren={betaTag}
          />
          <SaveButton>{text(messages.app.countryLanguage.categories.buttons.save)}</SaveButton>
        </FormColumn>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  beta: { borderColor: colors.TEXT_BLACK, backgroundColor: 'transparent' },
  betaText: { color: colors.TEXT_BLACK },
});
