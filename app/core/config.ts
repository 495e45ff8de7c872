/** A return from the background after more than this is a full refresh; a cached profile older than it is old. */
export const BackgroundTimeoutSeconds = 14400;

// Settings of the build: EXPO_PUBLIC_… in its environment.

/** The word before the access token. */
export const oAuthAcessTokenHeader = process.env.EXPO_PUBLIC_OAUTH_ACCESS_TOKEN_HEADER ?? 'Bearer';
