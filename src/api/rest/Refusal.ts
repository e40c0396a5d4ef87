import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';

/** Ends a workflow because of something that the app knows by itself. The caller is told exactly `answer`. */
export class Refusal extends Error {
  override name = 'Refusal';

  constructor(readonly answer: unknown) {
    super('The app has refused the request');
  }
}

export const offlineRefusal = (text: TextDescriptor = messages.app.app.check.internetConnection) =>
  new Refusal({ errors: { _error: formatMessage(text), isOffline: true } });
