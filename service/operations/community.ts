import { looksAfter } from '../access';
import type { Call, Operations } from '../call';
import type { Accomplishment } from '../data/groups';
import { number, page, record, text } from '../fields';
import { toUnit, toUnitFor } from '../units';
import { entryOf, findAccount } from './user';

const personOf = ({ data }: Call, id: number) => ({ ...entryOf(findAccount(data, id)), userID: id });

interface Figures {
  weight?: number;
  distance?: number;
  /** Of the session whose distance it is. */
  exerciseID?: number;
  goal?: { weightGoal?: number };
}
/** An activity's details with the figures that some kinds have, as the reader's units say them. */
function inUnits({ units: { unitWeight, unitDistance } }: Call, details: object) {
  const { weight, distance, exerciseID, goal }: Figures = details;
  return {
    ...details,
    ...(weight && { weight: toUnit(weight, unitWeight) }),
    ...(distance && { distance: toUnitFor(exerciseID)(distance, unitDistance) }),
    ...(goal?.weightGoal && { goal: { ...goal, weightGoal: toUnit(goal.weightGoal, unitWeight) } }),
  };
}

/** The figures of an achievement are kept in kg or km. */
function achievementInUnits({ units: { unitWeight, unitDistance } }: Call, details: Accomplishment['data']) {
  const unit = { kg: unitWeight, km: unitDistance }[String(details.unit)];
  if (!unit) return details;
  const figures = ['data', 'dataChange', 'weight', 'startWeight', 'currentWeight', 'goalWeight']
    .filter((name) => typeof details[name] === 'number')
    .map((name) => [name, toUnitFor(details.exerciseID)(Number(details[name]), unit)]);
  return { ...details, ...Object.fromEntries(figures), unit };
}

/** The trainers' timeline, comments on tracked items and the clients' achievements. */
export const communityOperations: Operations = {
  'timeline/getList': (call) => {
    const { data, body, user } = call;
    const filter = record(body, 'filter', {});
    const trainerID = text(filter, 'view', 'all') === 'trainer' ? number(filter, 'trainerID', user.id) : null;
    const startDate = text(body, 'startDate', null);
    const found = data.community.activities.rows.filter(({ userID, date }) => {
      const client = data.account(userID);
      return (
        client !== undefined &&
        looksAfter(user, client) &&
        [null, client.profile.trainerID].includes(trainerID) &&
        // "newer" asks for what came since the newest that the app knows.
        (text(body, 'direction', 'older') === 'older' || startDate === null || date >= startDate)
      );
    });
    return {
      items: page(found, body).map(({ userID, ...item }) => ({
        ...item,
        data: inUnits(call, item.data),
        user: personOf(call, userID),
      })),
    };
  },
  'timeline/addEvent': ({ data, body, user }) => {
    const date = data.clock.stamp();
    const type = text(body, 'type') === 'facebookConnect' ? 'thirdPartyConnect' : text(body, 'type');
    const details = type === 'thirdPartyConnect' ? { connectedApp: 'facebook' } : record(body, 'data', {});
    data.community.activities.rows.unshift({ id: data.newID(), userID: user.id, type, date, data: details });
  },

  'comment/getList': (call) => ({
    comments: call.data.community.comments.rows
      .filter(({ attachTo }) => attachTo === number(call.body, 'attachTo'))
      .map(({ id, userID, reactions, rpe, ...comment }) => ({
        ...comment,
        commentID: id,
        user: personOf(call, userID),
        reactions: reactions.map((entry) => ({ ...entry, commentID: id, user: personOf(call, entry.userID) })),
        data: { dailyWorkout: { rpe } },
      })),
  }),
  'comment/add': ({ data, body, user }) => {
    const comment = data.community.addComment({
      userID: number(body, 'userID', user.id),
      type: text(body, 'type'),
      attachTo: number(body, 'attachTo'),
      comments: text(body, 'comments'),
    });
    return { commentID: comment.id };
  },
  'comment/addReaction': ({ data, body, user }) => {
    const reaction = { reaction: text(body, 'reaction'), userID: number(body, 'userID', user.id) };
    data.community.comments.get(number(body, 'commentID')).reactions.push(reaction);
  },

  'accomplishment/getList': (call) => ({
    accomplishments: page(
      call.data.community.accomplishments.rows
        .filter(({ userID }) => userID === number(call.body, 'userID'))
        .sort((first, second) => second.itemDate.localeCompare(first.itemDate) || second.id - first.id),
      call.body,
    ).map(({ id, data, ...entry }) => ({ ...entry, data: achievementInUnits(call, data), accomplishmentID: id })),
  }),
};
