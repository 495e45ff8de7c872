/** Takes an entry into a list, at its end, or out of it. */
export const toggle = <Entry>(list: readonly Entry[], entry: Entry): Entry[] =>
  list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry];
