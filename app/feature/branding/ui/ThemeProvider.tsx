import { useEffect, useState, type ReactNode } from 'react';
import { SharedGroupPrefs } from '@/lifecycle/sharedGroupPrefs';
import { useAppSelector } from '@/ui/store';
import { themeBuilders, type ThemeSources } from '@/ui/theme/builders';
import { defaultThemeData, type PartialTheme, type Theme } from '@/ui/theme/model';
import { ThemeContext, useTheme } from '@/ui/theme/theme';
import * as User from '@/base/account/selectors';
import { editionThemes } from '../editionThemes';
import { isCustomThemedApp } from '../selectors';

/** A business's own app brings its colours along; the standard app takes on those of the user's business. */
function createBuilder(): (sources: ThemeSources, overlay: PartialTheme) => Theme {
  if (isCustomThemedApp) {
    const build = themeBuilders.themeBuilderQRVA();
    return (_sources, overlay) => build(defaultThemeData, editionThemes.customThemeData, overlay);
  }
  const build = themeBuilders.themeBuilder();
  return (sources, overlay) => build(defaultThemeData, sources, overlay);
}

const NO_OVERLAY: PartialTheme = {};

interface Props {
  /** Laid over all other colours, for a part of a screen. */
  overlayTheme?: PartialTheme;
  children: ReactNode;
}

/** Gives all below it the app's colours, and tells the phone's own extensions of them. */
export function ThemeProvider({ overlayTheme = NO_OVERLAY, children }: Props) {
  const brandingSettings = useAppSelector((state) => state.brandingSettings);
  const groupThemes = useAppSelector((state) => User.groupSettings(state).themes);
  const [build] = useState(createBuilder);
  const theme = build({ brandingSettings, groupThemes }, overlayTheme);
  useEffect(() => SharedGroupPrefs.setTheme(theme), [theme]);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** For the bars of the main screens: a published business shows its logo there. */
export function MainBarTheme({ children }: { children: ReactNode }) {
  const theme = useTheme();
  const overlay = isCustomThemedApp ? editionThemes.MainScreenTheme : themeBuilders.mapNormalQRVALogo(theme);
  return overlay === theme ? children : <ThemeProvider overlayTheme={overlay}>{children}</ThemeProvider>;
}
