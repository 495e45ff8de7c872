import { bodySites } from './bodySites';
import { devices } from './devices';
import { handPortions } from './hands';
import { movementScreen } from './movementScreen';
import { phones } from './phones';
import { portraits } from './portraits';
import { poses, progressPhotos } from './poses';

/** Drawings made by functions, by group and name: each gives an SVG text like a file in `drawn`. */
const drawings: Record<string, Record<string, () => string>> = {
  bodyFemale: bodySites('female'),
  bodyMale: bodySites('male'),
  devices,
  handPortions,
  movementScreen,
  phones,
  portraits,
  poses,
  progress: progressPhotos,
};

export function drawingOf(path: string): string | undefined {
  const [group = '', name = ''] = path.split('/');
  return drawings[group]?.[name]?.();
}
