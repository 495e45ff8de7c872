import { done, gears } from './processing';
import { setup } from './setup';
import { summaries } from './summaries';

/** Vector animations by their path from the project's folder. */
export const animations: Record<string, () => string> = {
  'app/assets/animations/gears.json': gears,
  'app/assets/animations/done.json': done,
  'app/assets/animations/setup.json': setup,
  ...Object.fromEntries(
    Object.entries(summaries).map(([name, draw]) => [`app/assets/animations/summary/${name}.json`, draw]),
  ),
};
