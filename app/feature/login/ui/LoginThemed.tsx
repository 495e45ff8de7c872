import type { ReactNode } from 'react';
import { ThemeOverlay } from '../../../ui/theme/theme';
import { editionThemes } from '../../branding/editionThemes';
import { isCustomThemedApp } from '../../branding/selectors';

/** The sign-in screens of a business's own app stand on its picture and take their colours for that. */
export const LoginThemed = ({ children }: { children: ReactNode }) =>
  isCustomThemedApp ? <ThemeOverlay overlay={editionThemes.LoginTheme}>{children}</ThemeOverlay> : children;
