import { createEditionThemes } from '@/ui/theme/editionTheme';

/** The colours that a business's own app carries; for the standard app they stay unused. */
export const editionThemes = createEditionThemes(process.env.EXPO_PUBLIC_EDITION_THEME);
