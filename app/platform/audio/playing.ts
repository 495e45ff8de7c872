/** Videos, calls and short sounds: they share an iPhone's session, and would stop when something else gives it back. */
export const playing = new Set<object>();
