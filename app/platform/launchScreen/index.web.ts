/** The start page stands there from the beginning. */
export const keepLaunchScreen = (): void => undefined;
export const hideLaunchScreen = (): void => document.getElementById('launch')?.remove();
