import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let lastTag = 0;

/** The screen stays on until all who asked for it have let go. Gives the way to do so. */
export function keepAwake(): () => void {
  lastTag += 1;
  const tag = `holder-${lastTag}`;
  const asked = activateKeepAwakeAsync(tag);
  return () => void asked.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
}
