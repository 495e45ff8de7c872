/** The app has started; or it comes back after so long; or a new day has begun. */
export type Occasion = 'start' | 'hours' | 'minutes' | 'seconds' | 'midnight';
