/*
 * Joins the picture groups of all the areas into one flat list.
 */
import type { Group } from '../model';
import { account } from './account';
import { bars } from './bars';
import { controls } from './controls';
import { dailyItems } from './dailyItems';
import { drawn } from './drawn';
import { habits } from './habits';
import { health } from './health';
import { medals } from './medals';
import { messenger } from './messenger';
import { people } from './people';
import { reactions } from './reactions';
import { training } from './training';

/**
 * Medals and reactions are single groups and stand without a spread; the others are arrays. A new
 * area has to be added here to be part of the list.
 */
export const groups: readonly Group[] = [
  ...bars,
  ...controls,
  ...dailyItems,
  ...training,
  ...habits,
  ...health,
  ...people,
  medals,
  ...messenger,
  reactions,
  ...account,
  ...drawn,
];
