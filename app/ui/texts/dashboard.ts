/**
 * Holds fixed dashboard wording: notices for empty tile areas, a goal alert, the add menu and the
 * tab names. Nothing is computed.
 */
export const configurableTiles = {
  displayNullText:
    'You don`t have any metrics shown on your dashboard. Drag the tile that you want to keep your eyes on.',
  hideNullText:
    'You don`t have any tiles hidding here. Drag the widgets you don`t follow often here and clean up your dash view.',
} as const;

/**
 * The \n forces a line break before 'goal!'; goals.archivedCustomGoal has the same sentence
 * without one.
 */
export const clientDashboard = {
  textGoalAlertTitle: 'You accomplished this goal.',
  textGoalAlertText: 'Awesome job. Now on to the\nnext goal!',
} as const;

export const addMenu = {
  fms: 'FMS',
  meals: 'MEALS',
  photos: 'PHOTOS',
  bodyStats: 'BODY STATS',
  workout: 'WORKOUT',
  activity: 'ACTIVITY',
} as const;

export const tabbedBar = {
  mainPM: 'Main PM',
  profile: 'Profile',
  plan: 'Program',
  profileDetails: 'Details',
  profileSummary: 'Summary',
} as const;
