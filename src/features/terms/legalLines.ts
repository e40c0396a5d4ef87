import messages, { type FormatText, type TextDescriptor } from '#/i18n/messages';

export type ListRow = { id: string; text: string };

type Lines = Record<string, TextDescriptor>;

/** A catalog may sum up each text in lines of its own; the English one has none. */
const tabs: Record<'termsOfUse' | 'privacyPolicy', object & { lines?: Lines }> = messages.app.termsAndPrivacy.tabs;

export const getData = (text: FormatText, group: Lines = {}): ListRow[] =>
  Object.values(group).map((line, index) => ({ id: String(index), text: text(line) }));

export const getTermsOfUseListData = (text: FormatText) => getData(text, tabs.termsOfUse.lines);
export const getPrivacyPolicyListData = (text: FormatText) => getData(text, tabs.privacyPolicy.lines);
