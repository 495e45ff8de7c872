/**
 * Fixed title, explanation and retry label for a general failure screen.
 */
export const errorPage = {
  title: 'Something went wrong',
  description: 'The app could not go on. Please try again.',
  button: 'Retry',
} as const;
