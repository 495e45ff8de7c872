/** The app has started; or it comes back after so long; or a new day begins under the eyes of its user. */
export type Occasion = 'start' | 'hours' | 'minutes' | 'seconds' | 'midnight';
