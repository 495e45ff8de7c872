import { SystemLimit } from '@/core/systemLimit';

export const liveFeed = {
  doingTitle: 'DOING THIS NOW',
  doneTitle: 'DONE THIS',
  showMore: 'SHOW MORE',
} as const;

export const timeline = {
  header: 'Recent Activities',
  filterBy: 'Filter By',
  filterLabel: { entireBusiness: '(My Entire Business)', trainer: '(My Clients Only)' },
} as const;

export const attachment = {
  addMenu: { takePhoto: 'TAKE A PHOTO', pickFromGallery: 'PICK FROM GALLERY', browseFile: 'BROWSE FILES' },
  photoDialog: {
    title: 'Name of photo?',
    description: 'Add a short name to remind you of the contents of the photo.',
    errorDownloadFile: 'Unable to download file',
  },
  uploading: 'Uploading...',
  errorOnFilePath: 'Unable to get file path',
  errorOnFileType: 'Unable to open file',
  fileIsTooLarge: 'File is too large',
  fileSizeSuggestion: `Attachments have to be smaller than ${SystemLimit.SIZE.ATTACHMENTS} mb.`,
} as const;

export const notificationCenterStrings = {
  filter: {
    headerTitle: 'Notification Filters',
    sectionTitle: 'Select A Filter',
    filterBy: 'Filter By',
    /** The view that the notification centre starts with. */
    default: 'unread',
  },
  status: { all: 'ALL NOTIFICATIONS', unread: 'UNREAD NOTIFICATIONS' },
  actions: { readAll: 'Mark all as read', cancel: 'Cancel' },
} as const;
