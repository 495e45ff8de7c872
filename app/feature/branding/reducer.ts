import { createReducer } from '@reduxjs/toolkit';
import { saveBrandingSettings } from './actions';
import type { BrandingSettings } from './model';

const initialState: BrandingSettings = {
  isAppCustom: false,
  hasLogo: false,
  groupLogoUri: '',
  splashBackground: '#000',
  groupName: '',
  assetsVersion: null,
  topBarColor: null,
  iconUrl: '',
  tallLogoUrl: '',
  splashScreenUrl: '',
  topBarLogoUrl: '',
};

export const brandingSettingsReducer = createReducer(initialState, (builder) =>
  builder.addCase(saveBrandingSettings, (state, { payload }) => ({ ...state, ...payload })),
);
