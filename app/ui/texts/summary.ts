/**
 * Supplies the praise shown after a workout, a goal or a personal best, and the wording for rating
 * how hard a workout was. Most entries are fixed strings, while the two run titles are functions
 * that build the sentence around an exercise name. `plural` and `one` carry no number, so a count
 * has to be put in front of them.
 */
export const summary = {
  congratulations: {
    title: {
      goal: 'Congratulations! \nYou just hit your goal!',
      plural: 'new personal bests!',
      one: 'new personal best!',
      // Lowers the whole name so that it reads as part of the sentence: 'Trail Run' gives 'Fastest
      // trail run ever!'.
      fastestRun: (exercise: string) => `Fastest ${exercise.toLowerCase()} ever!`,
      longestRun: (exercise: string) => `Longest ${exercise.toLowerCase()} ever!`,
    },
    subtitle: {
      first: 'You’re off to a great start!',
      milestone: 'Take a moment to celebrate this milestone. Your hard work and consistency have paid off.',
      goal: 'Awesome job! But don’t stop now. Use this momentum to help you crush the next goal!',
      default: 'Congratulations! Your hard work paid off.',
      achieved: 'You’ve achieved your new personal record!',
      milestoneWithPB: 'Awesome job!',
    },
  },
  completed: {
    title: ['Keep it up!', 'Awesome!', 'Stay consistent!', 'Great job!'],
    subtitle: { cardio: 'cardio sessions completed', workout: 'workouts completed' },
  },
  winningStreak: 'You are on a winning streak!',
  share: 'Share',
} as const;

/** Given for more than one achievement. */
export const praise = {
  greatWork: 'Keep up the great work!',
  lookAtYou: 'Look at you go!',
  crushingIt: 'You’re crushing it!',
  highFive: 'Give yourself a high five!',
} as const;

/**
 * Ratings start at 1 and the array at 0, so the word for a rating stands one place lower: rating 5
 * is `statusText[4]`, 'moderate', and rating 10 is `statusText[9]`, 'beyond hard'. Reordering the
 * words changes what a rating means.
 */
export const rpe = {
  title: 'How difficult was this\n workout?',
  placeholder: 'Add a comment',
  editComment: 'Edit comment',
  submitButton: 'DONE',
  /** The ratings 1 to 10 in order. */
  statusText: [
    'effortless',
    'really easy',
    'somewhat easy',
    'easy',
    'moderate',
    'somewhat hard',
    'hard',
    'really hard',
    'extremely hard',
    'beyond hard',
  ],
} as const;
