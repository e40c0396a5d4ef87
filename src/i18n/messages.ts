import { createContext, createElement, useContext, type ComponentType } from 'react';
import { writeBrowserTexts } from '#/platform/shared/browserTexts';
import en from './catalogs/en';
import { createLanguage, type Language, type TextValues } from './createLanguage';
import { descriptorTree as messages, type TextDescriptor } from './descriptorTree';

export type { TextCatalog, TextDescriptor, TextDescriptorTree } from './descriptorTree';
export { cache, type TextValues } from './createLanguage';
export default messages;

/** What a component gets in place of a text that has no descriptor. */
export const TRANSLATION_NOT_TEXT_FOUND = 'TEXT_NOT_FOUND';

export const intlDefualt = createLanguage('en', en);

let current = intlDefualt;

/** Only the app's start and the text provider call this, when a language's catalog has arrived. */
export function setIntl(intl: Language): void {
  current = intl;
}

/** Such as "sv": the language whose texts are in force. */
export const currentLocale = () => current.locale;

type ArgumentName<Text> = Text extends `${string}{${infer Name}}${infer Rest}` ? Name | ArgumentName<Rest> : never;

/** A text that names arguments asks for their values. */
type Values<Text extends string> = [ArgumentName<Text>] extends [never]
  ? [values?: TextValues]
  : [values: TextValues & Record<ArgumentName<Text>, TextValues[string]>];

export type FormatText = <Text extends string>(
  descriptor: TextDescriptor<Text> | '' | null | undefined,
  ...values: Values<Text>
) => string;

/** For workflows, selectors and tables. A component takes `useText`, which follows a change of language. */
export const formatMessage: FormatText = (descriptor, ...[values]) =>
  descriptor ? current.formatMessage(descriptor, values) : '';

writeBrowserTexts((name) => formatMessage(messages.app.browser[name]));

const guarded =
  (intl: Language): FormatText =>
  (descriptor, ...[values]) =>
    descriptor && descriptor.id ? intl.formatMessage(descriptor, values) : TRANSLATION_NOT_TEXT_FOUND;

/** Outside the provider, as in the test of a single component, texts are English. */
export const LanguageContext = createContext(intlDefualt);

export const useLanguage = () => useContext(LanguageContext);

/** `const text = useText(); text(messages.app.gift.titleHey, { userName })` */
export const useText = (): FormatText => guarded(useLanguage());

export type WithIntl = { intl: Omit<Language, 'formatMessage'> & { formatMessage: FormatText } };

/** Hands a class component or a form the formatting function as its prop `intl`. */
export function injectIntl<Props extends WithIntl>(Component: ComponentType<Props>) {
  function WithInjectIntl(props: Omit<Props, 'intl'>) {
    const intl = useLanguage();
    return createElement(Component, { ...props, intl: { ...intl, formatMessage: guarded(intl) } } as Props);
  }
  return WithInjectIntl;
}

/** What the server's error codes tell the user. */
export const apiErrors: Readonly<Record<string, TextDescriptor>> = {
  user_not_verify: messages.app.phone.verify.notice.desc,
  email_already_use: messages.app.auth.signup.error.userAlreadyExist,
  phone_already_use: messages.app.form.error.phoneAlreadyExist,
  bank_already_exist: messages.app.form.error.bankAlreadyExist,
  user_not_found: messages.app.auth.login.error,
  profile_user_not_found: messages.app.common.server_error.profile_user_not_found,
  bad_password: messages.app.auth.login.error,
  account_not_found: messages.app.auth.login.errorEmail,
  auth_login_error: messages.app.auth.login.error,
  token_expired: messages.app.app.tokenExpiredPopup.title,
};
