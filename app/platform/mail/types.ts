export interface MailComposer {
  /** Lets the user write a mail with this file; fails when no account is set up: "not_available". */
  compose(attachment: string): Promise<void>;
}
