import * as SplashScreen from 'expo-splash-screen';

/** The system's own picture stays until the app has something to show. */
export const keepLaunchScreen = (): void => void SplashScreen.preventAutoHideAsync();
export const hideLaunchScreen = (): void => SplashScreen.hide();
