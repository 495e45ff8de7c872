import { isDeepEqual } from './isDeepEqual';

/** Remembers the last call: while the inputs say the same, the very same result comes back. */
export function memoizeDeep<Args extends unknown[], Result>(compute: (...args: Args) => Result) {
  let last: { args: Args; result: Result } | undefined;
  return (...args: Args): Result => {
    const isSame = last?.args.every((value, i) => isDeepEqual(value, args[i])) ?? false;
    if (!last || !isSame) last = { args, result: compute(...args) };
    return last.result;
  };
}
