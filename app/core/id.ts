/** 40 random hexadecimal characters, to tell list entries apart. Guessable: not for secrets. */
export const generateID = () =>
  Array.from({ length: 20 }, () =>
    Math.floor(Math.random() * 256)
      .toString(16)
      .padStart(2, '0'),
  ).join('');

/** A whole number from 1 to ten million, as a text: phones know notifications by such ids. */
export const generateNotificationID = () => String(1 + Math.floor(Math.random() * 10_000_000));
