import { reactionKinds, type MessageReaction, type ReactionKind } from './model';

/** Who gave a reaction. */
export interface ReactionUser {
  reactionType: ReactionKind;
  reactionId?: number | undefined;
  userId?: number | undefined;
  firstName: string;
  lastName?: string | undefined;
  type?: string | undefined;
  date?: string | undefined;
}
export interface ReactionGroup {
  type: ReactionKind;
  users: ReactionUser[];
}

/** By kind, in the order in which kinds are shown; those that nobody gave are left out. */
export function getFormattedReactions(reactions: readonly MessageReaction[] = []): ReactionGroup[] {
  return reactionKinds.flatMap((type) => {
    const users = reactions
      .filter(({ reaction }) => reaction === type)
      .map(({ id, reactionID, date, user }) => ({
        reactionType: type,
        reactionId: id ?? reactionID,
        userId: user.userID ?? user.id,
        firstName: user.firstName,
        lastName: user.lastName,
        type: user.type,
        date,
      }));
    return users.length > 0 ? [{ type, users }] : [];
  });
}
