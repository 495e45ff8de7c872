/** Calls, too. They share the session of an iPhone with sounds and speech, and would stop with it. */
export const playingVideos = new Set<object>();
