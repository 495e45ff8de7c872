import { memoizeDeep } from '@/core/memoizeDeep';
import { brandingLayer } from './editionTheme';
import { mergeDeep } from './merge';
import type { BrandingData, PartialTheme, Theme, ThemeData } from './model';

/** What the standard editions take their colours from, the later ones winning. */
export interface ThemeSources {
  brandingSettings?: BrandingData | undefined;
  /** Of the business whose user is shown. */
  groupThemes?: (PartialTheme & { splashSettings?: object | null }) | null | undefined;
}

/** Each call gives a builder with a memory of its own. */
export const themeBuilders = {
  themeBuilder: () =>
    memoizeDeep((defaults: ThemeData, { brandingSettings, groupThemes }: ThemeSources, overlay: PartialTheme): Theme =>
      mergeDeep<Theme>(
        defaults,
        brandingLayer(brandingSettings ?? {}),
        groupThemes?.splashSettings,
        brandingSettings,
        groupThemes,
        overlay,
      ),
    ),
  themeBuilderQRVA: () =>
    memoizeDeep((defaults: ThemeData, custom: object, overlay: PartialTheme): Theme =>
      mergeDeep<Theme>(defaults, custom, overlay),
    ),
  styleBuilder: <Styles extends object>() =>
    memoizeDeep(
      (
        theme: Theme,
        mapThemeToStyles: ((theme: Theme) => Styles) | undefined,
        overlay: PartialTheme,
      ): Theme & { styles: Styles } => {
        const merged = mergeDeep<Theme>(theme, overlay);
        return { ...merged, styles: mapThemeToStyles ? mapThemeToStyles(merged) : ({} as Styles) };
      },
    ),
  /** A published business shows its logo in the bar of the main screens. */
  mapNormalQRVALogo: <T extends Theme>(theme: T): T =>
    theme.isAppCustom === true
      ? { ...theme, appBar: { ...theme.appBar, logo: { uri: theme.topBarLogoUrl ?? '' } } }
      : theme,
};
