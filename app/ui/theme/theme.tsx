import { createContext, useContext, type ComponentType } from 'react';
import { themeBuilders } from './builders';
import { defaultThemeData, type PartialTheme, type Theme } from './model';

/** The theme of the nearest provider. `feature/branding` builds the app's own from the store. */
export const ThemeContext = createContext<Theme>(defaultThemeData);

export const useTheme = (): Theme => useContext(ThemeContext);

const NO_OVERLAY: PartialTheme = {};

/**
 * Gives a component the theme and, in `theme.styles`, its styles made from it. All instances of the component share
 * one builder, so the styles are made once for each theme.
 */
export function withTheme<Styles extends object = Record<string, never>>(
  mapThemeToStyles?: (theme: Theme) => Styles,
  overlay: PartialTheme = NO_OVERLAY,
) {
  const build = themeBuilders.styleBuilder<Styles>();
  return <Props extends { theme: Theme & { styles: Styles } }>(Component: ComponentType<Props>) => {
    const Themed = (props: Omit<Props, 'theme'>) => {
      const theme = build(useTheme(), mapThemeToStyles, overlay);
      return <Component {...({ ...props, theme } as unknown as Props)} />;
    };
    return Object.assign(Themed, Component as object) as typeof Themed;
  };
}
