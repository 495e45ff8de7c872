export const keepLaunchScreen = (): void => undefined;
export const hideLaunchScreen = (): void => undefined;
