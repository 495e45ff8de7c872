/** The channels stand under their ids. */
export const socialMedia = {
  messenger: 'Messenger',
  facebook: 'Facebook',
  twitter: 'Twitter',
  whatsapp: 'Whatsapp',
  sms: 'SMS',
  mailto: 'Email',
  copy: 'Copy',
  title:
    'Refer trainers to earn credit on your account! If they become a paying customer, you get 100% of their first month as a credit.',
  message:
    'I’m using Quellorand to deliver fitness plans to my clients online. You can try it out for free for 30 days',
} as const;

/**
 * The title and the placeholder go with the note in which the issue is described. `errorMessage`
 * is for the case that the email can't be sent.
 */
export const zendeskEmail = {
  errorMessage: "Can't send email",
  noteTitle: 'App Issue Details',
  notePlaceholder:
    'Please describe the issue you are experiencing in as much detail as possible. This will help us reproduce the issue and find a solution.',
} as const;

/**
 * Names no particular setting, so the one sentence fits whichever of them could not be saved.
 */
export const addons = { errorMessage: 'Unable to save Settings' } as const;

/** @public */
export const infoMenu = {
  dialogTitle: 'Information',
  dialogText: 'Find answers in our help articles or email app support.',
  close: 'Close',
  cancel: 'Cancel',
} as const;

/**
 * The keys give the meaning of the answer and the texts its wording: `no` reads 'Not now', which
 * puts the vote off and does not refuse it.
 */
export const userVoiceReminder = {
  title: 'Wishing for any features?',
  message:
    'Suggest and vote for new features. We actively listen to your feedback. Help make this app even more awesome!',
  no: 'Not now',
  yes: 'Vote now',
} as const;
