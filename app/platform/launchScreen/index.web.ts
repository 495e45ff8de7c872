/** A browser has no picture of its own for the start. */
export const keepLaunchScreen = (): void => undefined;
export const hideLaunchScreen = (): void => undefined;
