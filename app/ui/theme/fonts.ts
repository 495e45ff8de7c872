import { BarlowCondensed_700Bold } from '@expo-google-fonts/barlow-condensed/700Bold';
import { HankenGrotesk_400Regular } from '@expo-google-fonts/hanken-grotesk/400Regular';
import { HankenGrotesk_500Medium } from '@expo-google-fonts/hanken-grotesk/500Medium';
import { HankenGrotesk_700Bold } from '@expo-google-fonts/hanken-grotesk/700Bold';
import { crashReporter } from '@/platform/crashReporter';
import { registerFonts } from '@/platform/fonts';

/** Milliseconds. */
const PATIENCE = 2000;

/** To be awaited before the first text shows. Until its fonts come the app shows the system's. */
export const loadFonts = (): Promise<void> =>
  Promise.race([
    registerFonts({
      'BrandonText-Regular': HankenGrotesk_400Regular,
      'BrandonText-Medium': HankenGrotesk_500Medium,
      'BrandonText-Bold': HankenGrotesk_700Bold,
      'Akrobat-Bold': BarlowCondensed_700Bold,
    }).catch((error: unknown) => crashReporter.recordError(error)),
    new Promise<void>((resolve) => setTimeout(resolve, PATIENCE)),
  ]);
