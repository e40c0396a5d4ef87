import messages, { type TextDescriptor } from '#/i18n/messages';

type Template = { subject: TextDescriptor; body: TextDescriptor };

const { praise, connect } = messages.app.notification.email;

/**
 * Praises a company that works with Tobrin, and invites any other. Subject and body are drawn each by itself, from the
 * group's first half or so.
 */
export function pickCompanyMail(isConnected: boolean): Template {
  const templates: Template[] = Object.values(isConnected ? praise : connect);
  const draw = () => templates[Math.floor(Math.random() * (templates.length / 2 + 1))]!;
  return { subject: draw().subject, body: draw().body };
}
