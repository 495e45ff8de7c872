type Listener = () => boolean;

const listeners: Listener[] = [];

export function onBackButton(listener: Listener): () => void {
  listeners.push(listener);
  return () => void listeners.splice(listeners.lastIndexOf(listener), 1);
}

/** Presses the button, and answers whether somebody handled it. */
export const pressBack = () => [...listeners].reverse().some((listener) => listener());
