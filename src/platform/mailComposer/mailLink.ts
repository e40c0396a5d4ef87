import type { Mail } from './types';

/** Opens a new mail in the user's own app. */
export function mailLink({ to, subject = '', body = '' }: Mail) {
  const fields = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  return `mailto:${encodeURIComponent(to).replace('%40', '@')}?${fields}`;
}
