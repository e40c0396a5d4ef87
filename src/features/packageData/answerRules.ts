import messages from '#/i18n/messages';
import { createValidator, type Rule } from '#/ui/form/createValidator';
import { emojiRegex } from '#/ui/form/emojiRegex';
import { MISSING_DATA, type PackageAnswers } from './missingData';

const { error } = messages.app.scanner.addPackage;
const MAX_LENGTH = 100;

const ofText = (test: (text: string) => boolean) => (check: { value: unknown }) =>
  test(String(check.value ?? '').trim());
const required = (message: Rule['message']): Rule => ({ validator: ofText(Boolean), message });

const nameRules: Rule[] = [
  required(error.required),
  {
    validator: ofText(({ length }) => length <= MAX_LENGTH),
    message: messages.app.form.error.maxCharsAllowed,
    messageValues: { max: MAX_LENGTH },
  },
  { validator: ofText((text) => emojiRegex.test(text)), message: error.emoji },
];

export const materialRules = [required(error.material)];

/** For all questions: a form heeds the rules of the fields that it shows. */
export const validateAnswers = createValidator({
  [MISSING_DATA.PACKAGE_NAME]: nameRules,
  [MISSING_DATA.BRAND_NAME]: nameRules,
  [MISSING_DATA.MATERIAL]: materialRules,
  [MISSING_DATA.PACKAGE_WRAPPER]: [required(error.type)],
});

export const trimAnswers = (answers: PackageAnswers): PackageAnswers =>
  Object.fromEntries(Object.entries(answers).flatMap(([id, value]) => (value ? [[id, value.trim()]] : [])));
