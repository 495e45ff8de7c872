import { bodySites } from './bodySites';
import { movementScreen } from './movementScreen';
import { poses, progressPhotos } from './poses';

/** Drawings made by functions, by group and name: each gives an SVG text like a file in `drawn`. */
const drawings: Record<string, Record<string, () => string>> = {
  bodyFemale: bodySites('female'),
  bodyMale: bodySites('male'),
  movementScreen,
  poses,
  progress: progressPhotos,
};

export function drawingOf(path: string): string | undefined {
  const [group = '', name = ''] = path.split('/');
  return drawings[group]?.[name]?.();
}
