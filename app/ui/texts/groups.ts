/**
 * Supplies the wording for groups: lists, roles, leaving, removing, notifications, auto-posts and
 * size limits. This function writes the warning for passing 200 members and is shared by the
 * dialog for joining and the one for adding others, so both stay alike; being a const, it must
 * stand above the objects that refer to it. It is stored there uncalled, and the caller supplies
 * the group name when showing the dialog. The limits 200 and 1000 are repeated as literal text in
 * several strings, so a changed limit means editing each of them.
 */
const becomesLarge = (groupName: string) =>
  `${groupName} will become a large group with more than 200 members. Auto-posts will be disabled to prevent overwhelming them with too many posts.`;

/**
 * The role called admin in the keys is shown as 'Leader', so new texts should use that word. Two
 * cases of leaving are kept apart: the last leader is told to appoint another first, while the
 * last member is warned that the group goes too. In the size dialogs, subtitle is a function for
 * the 200 limit but a plain string for the 1000 limit, so shared code must check which it has.
 */
export const groups = {
  myGroups: 'MY GROUPS',
  otherGroups: 'OTHER GROUPS',
  allGroups: 'All Groups',
  viewAll: 'View all',
  member: 'Member',
  admin: 'Leader',
  join: 'Join',
  notGroupMemberTitle: 'You’re not a group member',
  notGroupMemberMessage: 'You need to join this group before you can see its details.',
  description:
    'Use groups to create digital communities, make announcements, share videos, motivate multiple clients at once, and much more.',
  nameGroup: 'Name this group',
  canPost: 'Who can post?',
  anyone: 'Anyone',
  trainers: 'Only trainers',
  cancel: 'Cancel',
  continue: 'Continue',
  ok: 'OK',
  subscribeTo: 'Subscribe to',
  sharedPrograms: 'Shared Master Programs',
  myPrograms: 'My Master Programs',
  programFolder: 'Program Folder',
  addNewGroup: 'Add New Group',
  renameGroup: 'Rename Group',
  selectDate: 'Select Start Date',
  trainer: 'Trainer',
  client: 'Client',
  clientPickerPlaceholder: 'Search for a client or trainer to add',
  members: 'Members',
  viewProfile: 'View Profile',
  sendMessage: 'Send Message',
  removeYouSelf: 'Remove Yourself as Leader',
  leaveGroup: 'Leave Group',
  removeFromGroup: 'Remove From Group',
  makeGroupAdmin: 'Make Leader',
  removeGroupAdmin: 'Remove as Leader',
  leaveAndDeleteTitle: 'Leave and delete group?',
  // For the last member, whose leaving also deletes the group; leaveGroupMessage covers the
  // ordinary case. With 'Runners' it starts: Do you want to leave “Runners”?
  leaveAndDeleteMessage: (groupName: string) =>
    `Do you want to leave “${groupName}”? Because you’re the last member, leaving will also delete this group.`,
  leaveAndDelete: 'Leave and delete',
  unableToLeaveTitle: 'Unable to leave group',
  unableToLeaveMessage:
    'You are the last leader in the group. Before leaving, you’ll need to make someone else a leader.',
  leaveGroupTitle: 'Leave group?',
  leaveGroupMessage: 'You will not be able to see group details or activities anymore.',
  leave: 'Leave',
  removeTitle: 'Remove this member?',
  removeMessage: 'This member will not be able to see group details or activities anymore.',
  remove: 'Remove',
  notificationTitle: 'NOTIFY ME ABOUT',
  notificationAll: 'All posts and activities',
  notificationMention: 'Only mentions and reactions',
  notificationNone: 'None',
  autoPostTitle: 'auto-post when a client',
  autoPostWorkoutText: 'Completes a workout',
  autoPostCardioText: 'Completes a cardio activity',
  autoPostNutritionText: 'Hits their daily nutrition goal',
  autoPostGoalText: 'Hits a fitness goal',
  autoPostHabitText: 'Hits their habit streak',
  trainersOnly: 'Trainers only',
  removeAdminTitle: 'Remove yourself as leader?',
  removeAdminMessage: 'You will not be able to modify this group anymore.',
  unableToRemoveTitle: 'Remove yourself as leader',
  unableToRemoveMessage:
    'You are the last leader in the group. Before removing yourself, you’ll need to make someone else a leader.',
  removeAndDeleteTitle: 'Remove and delete group?',
  // The counterpart of leaveAndDeleteMessage for a leader who removes themselves while being the
  // last member. Both announce the deletion, so keep their wording in step.
  removeAndDeleteMessage: (groupName: string) =>
    `Do you want to remove yourself as leader of “${groupName}”? Because you’re the last member, removing will also delete this group.`,
  largeGroupNote:
    'Auto-posts are disabled for groups with more than 200 members to prevent overwhelming them with too many posts.',
  over200GroupMembersReachedDialog: {
    title: 'If you join this group, auto-posts will be disabled.',
    subtitle: becomesLarge,
  },
  maxGroupMembersReachedDialog: {
    title: "Couldn't join the group.",
    subtitle: "Groups can't have more than 1000 members.",
  },
} as const;

/**
 * These prompts address someone adding people, while the similar dialogs in `groups` address
 * someone joining. The limits are the same in both places.
 */
export const groupAddNewMembers = {
  over200prompt: {
    // The count picks the noun and is not shown itself: 2 gives "Adding these members will disable
    // auto-posts.", 1 gives "Adding this member will disable auto-posts." Zero would also take the
    // singular.
    title: (added: number) => `Adding ${added > 1 ? 'these members' : 'this member'} will disable auto-posts.`,
    subtitle: becomesLarge,
  },
  maxReached: {
    title: 'Groups can’t have more than 1000 members.',
    subtitle: 'Try creating smaller groups to foster closer interaction between members to boost retention.',
  },
} as const;
