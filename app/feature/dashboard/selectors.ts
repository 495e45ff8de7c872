import { createSelector } from '@reduxjs/toolkit';
import { createDeepEqualSelector } from '@/core/deepEqualSelector';
import type { RootState } from '@/root/types';
import { dayjs } from '@/ui/format/day';
import * as User from '@/base/account/selectors';
import type { AchievementSection } from './achievements';
import { selectedTilesConfiguration, toSections, type TileKind } from './model';

const NO_TILE: TileKind[] = [];
const MOVEMENT_SCREEN: TileKind[] = ['fmsScore'];

/** What this user may not see. Movement screens are for trainers whose business has booked them. */
export const tilesToFilter = (state: RootState) =>
  User.isTrainer(state) && User.own.groupSettings(state).addons?.fms ? NO_TILE : MOVEMENT_SCREEN;

export const getTilesConfigurationState = ({ clientDashboard }: RootState) => clientDashboard.configuration.tiles;

export const shownTiles = createSelector([getTilesConfigurationState, tilesToFilter], selectedTilesConfiguration);
/** For the editor of the tiles. */
export const tilesConfigurationSectionList = createSelector([getTilesConfigurationState, tilesToFilter], toSections);

/** A day stands where its first achievement stands. */
export const achievementSections = createDeepEqualSelector(
  [({ clientDashboard }: RootState) => clientDashboard.accomplishments.data],
  (achievements) => {
    const days = new Map<string, AchievementSection>();
    for (const achievement of achievements) {
      const date = dayjs(achievement.date);
      const key = date.format('YYYY-MM-DD');
      const section = days.get(key) ?? { key, title: date.format('D MMM'), data: [] };
      section.data.push(achievement);
      days.set(key, section);
    }
    return [...days.values()];
  },
);
