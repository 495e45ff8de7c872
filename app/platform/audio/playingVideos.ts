/** Calls and short sounds, too: they share an iPhone's session, and would stop when something else gives it back. */
export const playingVideos = new Set<object>();
