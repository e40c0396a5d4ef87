import { useEffect, useState, type PropsWithChildren } from 'react';
import { RawIntlProvider, type IntlShape } from 'react-intl';
import { loadLanguage } from '#/i18n/loadLanguage';
import { intlDefualt, setIntl } from '#/i18n/messages';
import { selectLocale } from '../appSettings/appSettingsSelectors';
import { useSelect } from '../store/useSelect';
import { LocaleContext } from './useInLanguage';

/** Keeps the app speaking the chosen language. Until its texts have loaded, those in force stay on screen. */
export default function IntlProviderWrapper({ children }: PropsWithChildren) {
  const locale = useSelect(selectLocale);
  const [language, setLanguage] = useState(intlDefualt);

  useEffect(() => {
    let isLatestChoice = true;
    const install = (loaded: IntlShape | undefined) => {
      if (!loaded || !isLatestChoice) return;
      setIntl(loaded);
      setLanguage(loaded);
    };
    loadLanguage(locale).then(install, () => undefined);
    return () => {
      isLatestChoice = false;
    };
  }, [locale]);

  return (
    <LocaleContext value={locale}>
      <RawIntlProvider value={language}>{children}</RawIntlProvider>
    </LocaleContext>
  );
}
