/** What the built-in habits are called and say, by their type. */

export const portionHabits = {
  eatProtein: {
    title: 'Eat protein',
    description: 'This habit focuses on having clients consume protein with each of their meals.',
    examples: [
      { title: 'Lean meat', example: 'Chicken breast, turkey, lean beef, pork loin' },
      { title: 'Fish and seafood', example: 'Fresh, frozen, or canned in water' },
      { title: 'Eggs and egg whites' },
      { title: 'Greek yogurt and cottage cheese' },
      { title: 'Tofu, tempeh and edamame' },
      { title: 'Protein powder' },
    ],
  },
  eatGoodFat: {
    title: 'Eat good fats',
    description: 'This habit focuses on having clients include healthy fats in each of their meals.',
    examples: [
      { title: 'Avocado' },
      { title: 'Nuts', example: 'Almonds, walnuts, cashews, pistachios' },
      { title: 'Nut butters', example: 'Without added sugar' },
      { title: 'Seeds', example: 'Chia, flax, pumpkin, sunflower' },
      { title: 'Extra virgin olive oil' },
      { title: 'Olives' },
      { title: 'Oily fish' },
      { title: 'Dark chocolate' },
    ],
  },
  eatComplexCarb: {
    title: 'Eat complex carbs',
    description: 'This habit focuses on having clients choose complex carbohydrates for each of their meals.',
    examples: [
      { title: 'Whole grains', example: 'Oats, brown rice, quinoa, barley' },
      { title: 'Beans and legumes', example: 'Lentils, chickpeas, black beans' },
      { title: 'Starchy vegetables', example: 'Sweet potatoes, potatoes, squash, corn' },
      { title: 'Whole fruit', example: 'Berries, apples, oranges, bananas' },
      { title: 'Whole-grain bread and pasta' },
    ],
  },
  eatVeggie: {
    title: 'Eat vegetables',
    description: 'This habit focuses on having clients eat vegetables with each of their meals.',
    examples: [
      { title: 'Spinach, kale and other leafy greens' },
      { title: 'Broccoli and cauliflower' },
      { title: 'Carrots' },
      { title: 'Bell peppers' },
      { title: 'Tomatoes' },
      { title: 'Cucumber and celery' },
      { title: 'Green beans and asparagus' },
      { title: 'Mushrooms and zucchini' },
    ],
  },
  followPortionGuide: {
    title: 'Follow portion guides',
    description: 'This habit focuses on having clients practice balanced portions of each food group with their meals.',
  },
} as const;

/** The trainer schedules them, the client does them: each has a summary of their own. */
export const lessonHabits = {
  practiceEatingSlowly: {
    title: 'Practice eating slowly',
    summaryTrainer:
      'This habit focuses on having clients practice eating slowly and highlights the importance of mindful eating.',
    summaryClient: 'This habit focuses on improving your nutrition by eating slowly and mindfully.',
  },
  eatUntilAlmostFull: {
    title: 'Eat until 80% full',
    summaryTrainer:
      'This habit focuses on teaching clients to notice their hunger cues and stop eating when they are 80% full.',
    summaryClient: 'This habit focuses on noticing your hunger cues, so that you stop eating when you are 80% full.',
  },
  prepareYourOwnMeal: {
    title: 'Prepare your own meals',
    summaryTrainer:
      'This habit focuses on getting clients to prepare their own meals, so they know what they eat and how much.',
    summaryClient: 'This habit focuses on preparing your own meals, so you know what you eat and how much.',
  },
  drinkOnlyZeroCalorieDrink: {
    title: 'Drink only zero-calorie drinks',
    summaryTrainer:
      'This habit focuses on having clients replace sugary drinks with water and other drinks without calories.',
    summaryClient: 'This habit focuses on replacing your sugary drinks with water and other drinks without calories.',
  },
  abstainFromAlcohol: {
    title: 'Abstain from alcohol',
    summaryTrainer: 'This habit focuses on helping clients go without alcohol, so they sleep and recover better.',
    summaryClient: 'This habit focuses on going without alcohol, so you sleep and recover better.',
  },
  takeAMoreActiveRoute: {
    title: 'Take a more active route',
    summaryTrainer:
      'This habit focuses on getting clients to move more on their daily ways, such as by taking the stairs.',
    summaryClient: 'This habit focuses on moving more on your daily ways, such as by taking the stairs.',
  },
  makeItEasierToWorkout: {
    title: 'Make it easier to work out',
    summaryTrainer:
      'This habit focuses on having clients remove what keeps them from working out before it gets in their way.',
    summaryClient: 'This habit focuses on removing what keeps you from working out before it gets in your way.',
  },
  doAnEnjoyableActivity: {
    title: 'Do an enjoyable activity',
    summaryTrainer: 'This habit focuses on encouraging clients to stay active by doing something they enjoy.',
    summaryClient: 'This habit focuses on staying active by doing something you enjoy.',
  },
  recruitSocialSupport: {
    title: 'Recruit social support',
    summaryTrainer:
      'This habit focuses on having clients ask friends and family to support them on their way to their goals.',
    summaryClient: 'This habit focuses on asking friends and family to support you on the way to your goals.',
  },
  rewardYourselfAfterAWorkout: {
    title: 'Reward yourself after a workout',
    summaryTrainer:
      'This habit focuses on having clients reward themselves after a workout, so they look forward to the next one.',
    summaryClient: 'This habit focuses on rewarding yourself after a workout, so you look forward to the next one.',
  },
  prioritizeSelfCare: {
    title: 'Prioritize self-care',
    summaryTrainer: 'This habit focuses on reminding clients to make time each day for their own well-being.',
    summaryClient: 'This habit focuses on making time each day for your own well-being.',
  },
  celebrateAWin: {
    title: 'Celebrate the wins',
    summaryTrainer: 'This habit focuses on having clients notice and celebrate what went well, however small it is.',
    summaryClient: 'This habit focuses on noticing and celebrating what went well for you, however small it is.',
  },
  digitalDetoxOneHourBeforeBed: {
    title: 'Digital detox before bed',
    summaryTrainer:
      'This habit focuses on having clients put their screens away an hour before bed, so they sleep better.',
    summaryClient: 'This habit focuses on putting your screens away an hour before bed, so you sleep better.',
  },
  practiceBedtimeRitual: {
    title: 'Practice a bedtime ritual',
    summaryTrainer: 'This habit focuses on helping clients wind down with the same calming steps every night.',
    summaryClient: 'This habit focuses on winding down with the same calming steps every night, so you sleep well.',
  },
} as const;
