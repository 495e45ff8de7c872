/** How many keep the screen on. */
export const awake = { holders: 0 };

export function keepAwake(): () => void {
  awake.holders += 1;
  return () => {
    awake.holders -= 1;
  };
}
