/*
 * Merges the epics of settings, profiles, connections and groups into one that runs them all.
 */
import { combineEpics } from '@/base/effects/epic';
import { connectionsEpic } from './connections';
import { groupsEpic } from './groups';
import { profilesEpic } from './profiles';
import { settingsEpic } from './settings';

export const userEpic = combineEpics(settingsEpic, profilesEpic, connectionsEpic, groupsEpic);
