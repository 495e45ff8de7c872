/*
 * Holds the wording from password reset and sign-in through setup, the first questions to a new
 * user and the upgrade notice. The objects are constants grouped by screen and don't refer to one
 * another. Only the connection error is taken from the shared dialogs, which keeps it the same
 * wherever that text is used.
 */
import { dialogs } from './dialogs';

/**
 * An empty field and a text that is no email address have separate title and text pairs. Keep each
 * title with its own text, as the first explains which address to use and the second asks for a
 * correction.
 */
export const resetPasswordScreen = {
  title: 'Reset Password',
  successTitle: 'Password reset link sent.',
  successText:
    'If you still haven’t received it after 5 minutes, please double check the email entered and check your junk folder.',
  description: 'We’ll locate your account using your email address and send you a link to reset it.',
  inputPlaceholder: 'Enter your email address',
  submitButton: 'FIND MY ACCOUNT',
  errorEmptyTitle: 'Please provide an email.',
  errorEmptyText: 'This should be the email address your trainer added you with.',
  errorNotEmailTitle: "Hmm... that's not an email.",
  errorNotEmailText: 'Please enter a valid email address to help us locate your account.',
} as const;

/**
 * The 30 minutes in `accountLockoutError` are plain words and not computed from a setting, so they
 * have to be changed by hand if the lock lasts a different time.
 */
export const loginScreen = {
  progressText: 'Signing in...',
  title: 'Welcome',
  passwordHint: 'Password',
  loginHint: 'Email',
  submitButton: 'SIGN IN',
  forgotPasswordButton: 'I forgot my password',
  selectBusiness: 'Select a business',
  signinFailed: 'Sign-in failed.',
  errorVelmoTitle: 'Android not supported',
  errorVelmoText: 'The Velmo Training Platform for trainers is only available for iOS devices.',
  validationErrorTitle: 'Please fill up all fields',
  validationErrorText: "We'll need both your email and password to sign in",
  errorConnectionTitle: 'Connectivity issue',
  errorConnectionText: dialogs.errorNoConnection,
  change: 'change',
  done: 'Done',
  multipleBusinessTitle: 'Please select a business',
  multipleBusinessText: 'Your email has been used under multiple businesses.',
  loginError: 'Please double check the email and password entered.',
  accountLockoutTitle: 'Account locked.',
  accountLockoutError: 'Too many failed sign in attempts. Try again in another 30 minutes.',
  userDeactivatedTitle: 'Account deactivated.',
  userDeactivatedError: 'Contact your trainer to activate your account.',
} as const;

/**
 * Keyed first by enterprise, then by screen. The keys differ from those of the general
 * `loginScreen` (`signIn` against `submitButton`, `memberHint` against `loginHint`), so spreading
 * one over the other would add texts without replacing any.
 */
export const enterprise = {
  olvendar: {
    loginScreen: {
      signIn: 'Sign In',
      continueWithOlvendar: 'Sync with Olvendar App',
      memberHint: 'myOD Username, Email, or Member #',
      trainerHint: 'Employee Number',
    },
  },
} as const;

export const setupScreen = {
  title: 'Setting up',
  description: 'One moment, we’re personalizing the app to make sure you get the right experience',
  downloadingBranding: 'Downloading branding',
  alertText: 'Unable to set up your app. Please try again.',
  retryButton: 'Retry',
} as const;

/**
 * The label 'Skip this for now' is written out here, in `setupEmailNotification` and in
 * `onboarding`. A new wording has to be entered in all three to stay the same.
 */
export const setupProfilePicture = {
  title: "Let's take a profile picture",
  description: 'Help your trainer and groups recognize you.',
  skipButton: 'Skip this for now',
  takePictureButton: 'TAKE PROFILE PIC',
} as const;

export const setupEmailNotification = {
  title: 'Turn off email notifications',
  description: 'In-app notifications already keep you up to date.',
  submitButton: 'TURN OFF EMAILS',
  skipButton: 'Skip this for now',
} as const;

export const onboarding = {
  title: 'Let’s show you how to use this app',
  skipButton: 'Skip this for now',
} as const;

/**
 * The line break is part of the title, which therefore takes two lines wherever it is shown with
 * its breaks kept.
 */
export const upgradingScreen = {
  title: 'Upgrading To\n The New Experience',
  description:
    'This may take a few minutes as we perform some house-keeping and update your mobile app to the latest version.',
} as const;
