/** The automatic tags stand under their ids. */
export const userTags = {
  autoTags: 'AUTO TAGS',
  customTags: 'CUSTOM TAGS',
  personalBestLately: 'Personal Bests Last Week',
  notSetup: 'Not Setup After 3 Days',
  needTrainingPlan: 'Need New Training Plans',
  needTrainingPlanSoon: 'Training Plan Expires Soon',
  notSignedInLately: 'Not Signed In Lately',
  failingPayments: 'Failing Payments',
  highWorkoutCompliance: 'High Workout Compliance',
  lowWorkoutCompliance: 'Low Workout Compliance',
  highNutritionCompliance: 'High Nutrition Compliance',
  lowNutritionCompliance: 'Low Nutrition Compliance',
  hasNutritionGoal: 'Has Nutrition Goal',
  notMessagedLately: 'Not Messaged Lately',
  notResponsedLately: 'Not Responded Lately',
  autoTagsFooter: 'These are calculated each sunday night to help you quickly identify and classify clients.',
} as const;

export const clientList = {
  addMenu: { addNewClient: 'ADD NEW CLIENT', importContact: 'IMPORT CONTACT' },
  search: { placeholder: 'Search for a client' },
} as const;

export const clientFilter = {
  clientFilter: 'Filter',
  pendingClients: 'Pending Clients',
  activeClients: 'Active Clients',
  trainingClients: 'Training Clients',
  deactivatedClients: 'Deactivated Clients',
  clients: 'Clients',
  allTrainers: 'All Trainers',
  mine: 'Mine',
  addFilter: 'Add Filter',
  byTag: 'By Tag',
  byTrainer: 'By Trainer',
  byLocation: 'By Location',
  byProgram: 'By Program',
  byGroup: 'By Group',
  header: {
    selectClientType: 'SELECT CLIENT TYPE',
    filterBy: 'FILTER BY',
    addFilter: 'ADD FILTER',
    selectTrainer: 'SELECT TRAINER',
    selectLocation: 'SELECT LOCATION',
    sharedPrograms: 'SHARED PROGRAMS',
    myPrograms: 'MY PROGRAMS',
    selectGroup: 'SELECT GROUP',
    currentProduct: 'CURRENT PRODUCT',
    nextProduct: 'NEXT PRODUCT',
  },
  clearAllFilter: 'Clear All',
  prompt: {
    clearAllFilter: 'Clear All filters?',
    clearAllFilterMessage: 'Are you sure you want to clear all applied filters?',
  },
  trainerNotInLocation: 'This trainer does not belong to filtered location',
  searchForATrainer: 'Search for a trainer',
} as const;

export const removeFilter = { removeThisFilter: 'Remove this filter' } as const;

export const trainerNote = {
  filter: {
    selectFilterType: 'Select Type',
    pinned: 'Pinned',
    general: 'General',
    workouts: 'Workouts',
    resetFilters: 'Reset Filters',
  },
  search: { cancel: 'Cancel', placeholder: 'Search Notes' },
  nullScreen: {
    content:
      'Tap here to add a private note about this workout during a 1-on-1 PT session. It is only viewable by a trainer.',
  },
  header: {
    mostRecentFirst: 'Most recent first',
    searchResults: 'Search Results',
    todaysNote: "Today's Note",
    otherNotes: 'Other Notes',
    workoutNote: "This Workout's Note",
  },
  emptyNote: 'Cannot save an empty note. Please add your note first and try again.',
} as const;

export const allNotesStrings = {
  actionOptions: {
    delete: 'Delete',
    edit: 'Edit Note',
    unpin: 'Unpin Note',
    pin: 'Pin Note',
    cancel: 'Cancel',
  },
} as const;

export const clientPickerStrings = {
  header: { title: 'Add to...' },
  messages: {
    assigned: 'You have no assigned clients',
    matching: 'No matching clients found',
    search: 'Search for a client by name',
  },
  input: { placeholder: 'Search for client by name' },
  list: { title: 'My Clients' },
} as const;

const maxClients = {
  ownerDescription: 'At max client limit. Please sign in on the web app and upgrade to a bigger plan.',
  trainerDescription: 'At max client limit. Please ask your business owner to upgrade to a bigger plan.',
} as const;

export const clientActivation = {
  assignTo: 'Assign to',
  options: 'Options',
  appAccess: { title: 'App access', enabled: 'With sign-in access', disabled: 'No sign-in access' },
  messageOptions: { title: 'Messaging options', enabled: '2-way messaging', disabled: '1-way messaging' },
  error: {
    maxClients: {
      pending: { title: 'Unable to approve client', ...maxClients },
      deactivated: { title: 'Unable to reactivate client', ...maxClients },
      newClient: {
        title: 'Unable to activate client',
        ownerDescription:
          'Client created but was placed on pending list as you have reached the max client limit. Please sign in on the web app and upgrade to a bigger plan.',
        trainerDescription:
          'Client created but was placed on pending list as you have reached the max client limit. Please ask your business owner to upgrade to a bigger plan.',
      },
    },
  },
} as const;

export const locationPicker = { title: 'Select Location', sectionHeader: 'Select Location' } as const;

export const trainerPicker = { title: 'Select A Trainer', sectionHeader: 'Select A Trainer' } as const;

export const consultation = {
  edit: 'Edit',
  cancel: 'Cancel',
  save: 'Save',
  add: 'Add',
  inputPlaceholder: '',
} as const;

/** @public */
export const trainerOverview = { placeholder: 'Overview' } as const;
