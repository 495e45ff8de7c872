import type { Group } from '../model';

/** Of the main screens and of a client's profile. */
const tabs = {
  icDash: 'squares-four',
  icPlans: 'clipboard-text',
  icCalendar: 'calendar-blank',
  icMessenger: 'chat-circle-text',
  icMore: 'dots-three-circle',
  icOverview: 'pulse',
  icAppts: 'calendar-check',
  icClients: 'users',
  ic_mainPm: 'chats-circle',
  ic_moreClient: 'user-circle',
  ic_summary: 'chart-bar',
  ic_profileDetails: 'identification-card',
  ic_attachment: 'paperclip',
  ic_consultation: 'clipboard',
  ic_notes: 'note',
};
/** The tab that is open has the filled form. */
const openTabs = Object.fromEntries(Object.entries(tabs).map(([file, shape]) => [`${file}-open`, `${shape}.fill`]));

/** Bars, tabs and the menus of the main screens. */
export const bars: Group[] = [
  {
    folder: 'app/assets/images/navbar',
    files: {
      btnBack: 'x',
      btnEdit: 'pencil-simple',
      btnEllipsisVert: 'dots-three-vertical.bold',
      btnGraph: 'chart-line-up',
      icSave: 'check',
      icNew: 'chat-circle',
      btnAdd: 'plus',
      btnBackArrow: 'arrow-left',
      icArchive: 'archive',
      ic_search: 'magnifying-glass',
      ic_addNote: 'note-pencil',
      ic_filter: 'funnel',
      addComment: 'chat-circle-dots',
      btnSkype: 'chat-circle',
      btnToday: 'calendar-dot',
      icTimer: 'timer',
      icTimerStop: 'timer.fill',
      open: 'arrow-square-out',
      openProfile: 'user-circle',
    },
  },
  {
    folder: 'app/navigation/bar/images',
    files: {
      btnRefresh: 'arrows-clockwise',
      btnToday: 'calendar-dot',
      btnMenu: 'list',
      btnCompose: 'pencil-simple-line',
      'btn-notificaton': 'bell',
    },
  },
  {
    folder: 'app/notifications/popup/images',
    size: 36,
    style: 'disc',
    files: { alert: 'bell', message: 'chat-circle-text' },
  },
  {
    folder: 'app/feature/home/ui/images',
    size: 20,
    files: { ...tabs, ...openTabs },
  },
  {
    folder: 'app/feature/home/ui/images/menu',
    size: 32,
    color: 'white',
    files: {
      icWorkout: 'barbell',
      icCardio: 'heartbeat',
      icBodystats: 'scales',
      icPhotos: 'camera',
      icFms: 'person-arms-spread',
    },
  },
  {
    folder: 'app/feature/home/ui/images/cardioSubMenu',
    size: 32,
    color: 'white',
    files: {
      ic_running: 'person-simple-run',
      ic_walking: 'person-simple-walk',
      ic_cycling: 'person-simple-bike',
      ic_rower: 'draw:cardio/rower',
      ic_elliptical: 'draw:cardio/elliptical',
      ic_stairclimber: 'stairs',
      ic_general: 'heartbeat',
    },
  },
  { folder: 'app/ui/components/menu/images', files: { ic_add: { source: 'plus.bold', size: 28, color: 'white' } } },
];
