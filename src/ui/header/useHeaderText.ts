import { useText, type TextDescriptor } from '#/i18n/messages';

export type HeaderText = string | TextDescriptor;

/** A header's texts come ready, or as a message to be told in the user's language. */
export function useHeaderText() {
  const text = useText();
  return (value?: HeaderText) => (typeof value === 'string' ? value : text(value));
}
