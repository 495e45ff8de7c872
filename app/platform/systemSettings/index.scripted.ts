/** How often the settings were opened. */
export const opened = { count: 0 };

export const openAppSettings = (): void => void (opened.count += 1);
