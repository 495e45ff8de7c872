/**
 * Defines what empty screens say, looked up by kind of screen. This load failure text is one
 * object shared by four entries, connection, dash, plans and calendar, so editing it changes all
 * of them; a screen that needs its own words must get its own object. It has to be declared before
 * the table that uses it. The entries differ in shape: description and button may be absent, some
 * texts are empty strings, and noGoalSet, noGoalHabitSet and noGoalHit hold `descriptions` with a
 * trainer and a client text instead of one description. A general display component must handle
 * each of these forms.
 */
const connection = {
  title: 'Unable to load',
  description: 'Check your internet connection and try again.',
  button: 'Retry',
} as const;

/** By the kind of empty screen. A screen with two descriptions picks the one for its reader. */
export const nullScreen = {
  connection,
  dash: connection,
  plans: connection,
  calendar: connection,
  data: { title: 'No data added yet', description: 'Add at least one item before you can review the progress.' },
  contactList: { title: 'Empty contact list.', description: 'Please double check your permission settings.' },
  attachment: { title: 'No attachments', description: 'Attach any documents and signed forms here.' },
  payment: { title: 'No credit card added yet' },
  paymentInfo: { title: 'Please sign in through the web app to manage your payment information' },
  goal: { title: 'No goals', description: "Let's set up some goals." },
  session: { title: 'Your session has expired', button: 'Continue' },
  trainerNotes: { title: "No trainer's notes", description: 'Add private notes that are only visible to trainers.' },
  workoutNotes: { title: 'No other trainer notes' },
  notificationCenter: { title: 'There are no notifications', description: '' },
  unreadNotificationCenter: { title: 'There are no new notifications', description: '' },
  exercise: { title: 'No exercises added yet', button: '+ insert exercise' },
  groupNotification: {
    title: 'You are not a member of any group',
    description: 'Here you can set up notifications for the groups in which you are a member.',
  },
  trainerPicker: {
    title: 'There are no trainers matching those search terms',
    description: 'Try searching for a trainer by name.',
  },
  userGroupFilter: {
    title: 'There are no groups',
    description: 'Once you create groups you will be able to see the list here.',
  },
  clientListSearch: {
    title: 'There are no clients matching those search terms',
    description: 'Try searching for a client by name.',
  },
  clientListFilter: {
    title: 'There are no clients matching those filters',
    description: 'Try changing the client type, location, assigned trainer or other filters applied.',
  },
  search: { title: 'No results found', description: 'Try searching by different criteria.' },
  deletedEntry: { title: 'Entry has been deleted' },
  emptyForm: { title: 'No form submitted' },
  timelineEntireBusiness: {
    title: 'No recent activities',
    description:
      "After your clients set up their accounts, this is where you'll see a live feed of their recent activities.",
  },
  timelineMyClients: {
    title: 'No recent activities',
    description:
      "After your assigned clients set up their accounts, this is where you'll see a live feed of their recent activities.",
  },
  activeClients: {
    title: 'No active clients',
    description: "After adding clients, this is where you'll see a live feed of their recent activities.",
  },
  assignedClients: {
    title: 'No assigned clients',
    description: "Once clients are assigned to you, this is where you'll see a live feed of their recent activities.",
  },
  noPhoto: { title: 'No photo available', button: '+ Add photo' },
  group: {
    title: 'No groups created yet',
    description: 'Once you create groups you will be able to see the list here.',
  },
  nutritionGraph: {
    title: 'No Data Added Yet',
    description: 'Connect your Fitbit or MFP account to sync your logged meals and nutrition data.',
  },
  nutritionGraphData: { title: 'No Data Added Yet', description: 'There are no meals logged in this time period.' },
  noUploads: { title: 'No files are being uploaded', description: '' },
  thingsToDo: { title: 'Nothing Scheduled', description: 'Take a break or hit + to add a workout or activity.' },
  noGoalSet: {
    title: 'No Goals Set Up Yet',
    descriptions: {
      trainer: 'Set up a goal with this client then work together towards it.',
      client: 'Why not set up a new goal with your trainer so you can work with them to hit your goal?',
    },
    button: '+ ADD NEW GOAL',
  },
  noGoalHabitSet: {
    title: 'No goals or habit set yet',
    descriptions: {
      trainer:
        'Set a goal so it’s shown as part of their fitness plans. Practice daily habits to work towards those goals.',
      client: 'Speak with your trainer and let’s set some fitness goals and habits to work towards.',
    },
    button: '+ ADD NEW',
  },
  noGoalHit: {
    title: 'No past goals',
    descriptions: { trainer: 'Any goals hit will appear here.', client: 'Any goals hit will appear here.' },
  },
  accomplishments: {
    title: 'No Personal Bests\nor Goal Hit Yet',
    description:
      'Start tracking your workouts, nutrition, and activities to create your first personal best and work toward your goals.',
  },
  myProgress: { title: 'No Progress Tiles Selected', description: 'Setup the progress tiles you wish to show' },
  purchase: {
    title: 'No products built',
    description: 'Sign into the web app and start building products within the Payments section',
  },
  productShare: {
    title: 'Fail to load products',
    description: 'Sign into the web app and start building products within the Payments section',
  },
  masterPrograms: {
    title: 'No Master Programs Built',
    description:
      'Master programs allow you to subscribe multiple clients to the same program or quickly copy a program to a client.',
    button: 'FIND OUT MORE',
  },
  programs: {
    title: 'No programs',
    description: 'Once you create your own programs, they will be listed here',
  },
  viewProduct: { title: '', description: 'Please sign in online through the web app to view/manage your purchases.' },
} as const;
