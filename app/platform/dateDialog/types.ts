/** Opens Android's own dialog at a value. Answers the chosen one, or null when the user left without choosing. */
export type OpenDateDialog = (mode: 'date' | 'time', value: Date) => Promise<Date | null>;
