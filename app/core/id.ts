/** 40 random hexadecimal characters, to tell list entries apart. Guessable: not for secrets. */
export const generateID = () =>
  Array.from({ length: 20 }, () =>
    Math.floor(Math.random() * 256)
      .toString(16)
      .padStart(2, '0'),
  ).join('');
