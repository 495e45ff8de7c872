/** Pictures that a business gives for its own app; `app.config.js` puts them into the native projects. */
export type NativePicture = 'qrva_splash' | 'qrva_tall_logo' | 'qrva_mobile_top_bar';
