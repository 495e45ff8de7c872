/** A page cannot open the browser's settings. */
export const openAppSettings = (): void => console.warn("The permissions of this page stand in the browser's settings");
