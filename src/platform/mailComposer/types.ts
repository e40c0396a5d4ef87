export interface Mail {
  to: string;
  subject?: string;
  body?: string;
}

export interface MailComposer {
  /** Opens a new mail for the user to send. Answers false or fails, and opens nothing, when there is no mail app. */
  compose(mail: Mail): Promise<boolean>;
  /** Opens the mail app at its inbox. Never fails: without a mail app nothing happens. */
  openInbox(): Promise<void>;
}
