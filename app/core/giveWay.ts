/** Milliseconds that taps and drawings may have to wait for long work in the background. */
const TURN = 8;

let start = 0;

/** To be awaited between the pieces of long work. It goes on at once while its turn is short. */
export async function giveWay(): Promise<void> {
  if (performance.now() - start < TURN) return;
  await new Promise((resolve) => setTimeout(resolve, 0));
  start = performance.now();
}

/** Does work that yields between its pieces. */
export async function doInPieces(work: Iterable<unknown>): Promise<void> {
  for (const _ of work) await giveWay();
}
