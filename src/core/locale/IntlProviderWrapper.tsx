import { useEffect, useState, type PropsWithChildren } from 'react';
import type { Language } from '#/i18n/createLanguage';
import { loadLanguage } from '#/i18n/loadLanguage';
import { intlDefualt, LanguageContext, setIntl } from '#/i18n/messages';
import { localization } from '#/platform/localization';
import { selectLocale } from '../appSettings/appSettingsSelectors';
import { useSelect } from '../store/useSelect';
import { LocaleContext } from './useInLanguage';

/** Keeps the app speaking the chosen language. Until its texts have loaded, those in force stay on screen. */
export default function IntlProviderWrapper({ children }: PropsWithChildren) {
  const locale = useSelect(selectLocale);
  const [language, setLanguage] = useState(intlDefualt);

  useEffect(() => {
    let isLatestChoice = true;
    const install = (loaded: Language | undefined) => {
      if (!loaded || !isLatestChoice) return;
      setIntl(loaded);
      setLanguage(loaded);
      localization.declareLanguage(loaded.locale);
    };
    loadLanguage(locale).then(install, () => undefined);
    return () => {
      isLatestChoice = false;
    };
  }, [locale]);

  return (
    <LocaleContext value={locale}>
      <LanguageContext value={language}>{children}</LanguageContext>
    </LocaleContext>
  );
}
