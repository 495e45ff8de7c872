import type { ReactNode } from 'react';
import { editionThemes } from '@/feature/branding/editionThemes';
import { isCustomThemedApp } from '@/feature/branding/selectors';
import { ThemeProvider } from '@/feature/branding/ui/ThemeProvider';

/** The sign-in screens of a business's own app stand on its picture and take their colours for that. */
export const LoginThemed = ({ children }: { children: ReactNode }) =>
  isCustomThemedApp ? <ThemeProvider overlayTheme={editionThemes.LoginTheme}>{children}</ThemeProvider> : children;
