import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let holders = 0;

/** The screen stays on until all who asked for it have let go. Gives the way to do so. */
export function keepAwake(): () => void {
  holders += 1;
  const tag = `holder-${holders}`;
  const asked = activateKeepAwakeAsync(tag);
  return () => void asked.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
}
