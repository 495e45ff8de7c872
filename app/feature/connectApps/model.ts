// What is being waited for.

/** The page that links an account. */
export const busyLinking = 'linking an account';
/** The food diary is being opened to the service, or closed. */
export const busySharing = 'sharing the food diary';
