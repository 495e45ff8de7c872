import { reactionKinds, type MessageReaction, type ReactionKind } from './model';

/** Who gave it: some records name only the one, some only the other. */
export const giverOf = ({ user }: Pick<MessageReaction, 'user'>): number | undefined => user.userID ?? user.id;

/** Who gave each kind, in the order in which kinds are shown; those that nobody gave are left out. */
export const getFormattedReactions = (
  reactions: readonly MessageReaction[],
): { type: ReactionKind; users: (number | undefined)[] }[] =>
  reactionKinds.flatMap((type) => {
    const users = reactions.filter(({ reaction }) => reaction === type).map(giverOf);
    return users.length > 0 ? [{ type, users }] : [];
  });
