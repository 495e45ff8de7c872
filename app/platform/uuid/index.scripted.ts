/** Every id that was given out ends with its number. */
let count = 0;

export const generateUUID = (): string => `00000000-0000-4000-8000-${String(++count).padStart(12, '0')}`;
