import { createAction } from '@reduxjs/toolkit';
import type { BrandingSettings } from './model';

export const saveBrandingSettings = createAction<Partial<BrandingSettings>>('SAVE_BRANDING_SETTINGS');
/** Takes the branding over from the stored business settings. */
export const updateBranding = createAction('BRANDING_UPDATE');
/** Fetches the business's pictures, if there are newer ones. */
export const updateBrandingAssets = createAction('BRANDING_UPDATE_ASSETS');
export const getGroupSettings = createAction('GROUP_GET_SETTINGS');
