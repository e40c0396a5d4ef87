import { formatMessage, type TextDescriptor, type TextValues } from '#/i18n/messages';

type Count = number | null | undefined;

/** The plural above 1; 0 takes the singular in every language. */
export const singleOrPlural = <Single, Plural>(value: Count, single: Single, plural: Plural): Single | Plural =>
  value && value > 1 ? plural : single;

type Choice = {
  value: Count;
  single: TextDescriptor;
  plural: TextDescriptor;
  options?: TextValues;
};

/** For code outside components. In a component: `text(singleOrPlural(count, single, plural), values)`. */
export const getSinglePluralLocale = ({ value, single, plural, options }: Choice): string =>
  formatMessage(singleOrPlural(value, single, plural), options);
