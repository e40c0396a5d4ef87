import { createSelector } from '@reduxjs/toolkit';
import messages, { formatMessage } from '#/i18n/messages';
import { selectAllowedLanguages } from '../appInfo/appInfoSelectors';
import { LANGUAGES } from '../config/locales';
import { selectLocale } from './appSettingsSelectors';

/** The languages that the market offers; a code without a choice of its own stands as English. */
export const selectLanguages = () =>
  // eslint-disable-next-line no-restricted-syntax -- the labels change with the language
  createSelector([selectLocale(), selectAllowedLanguages()], (locale, codes) =>
    codes.map((code) => {
      const language = LANGUAGES.find(({ value }) => value === code);
      return language
        ? { ...language, label: formatMessage(language.label), selected: language.value === locale }
        : { label: formatMessage(messages.app.form.field.language.english), selected: true };
    }),
  );
