export const clipboard = { text: '' };

export const setClipboard = (text: string): void => {
  clipboard.text = text;
};
