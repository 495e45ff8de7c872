import { imageTable } from '@/ui/media/imageTable';

export const navbarImages = imageTable({
  close: require('@/assets/images/navbar/btnBack.png'),
  edit: require('@/assets/images/navbar/btnEdit.png'),
  more: require('@/assets/images/navbar/btnEllipsisVert.png'),
  graph: require('@/assets/images/navbar/btnGraph.png'),
  save: require('@/assets/images/navbar/icSave.png'),
  comment: require('@/assets/images/navbar/icNew.png'),
  add: require('@/assets/images/navbar/btnAdd.png'),
  backArrow: require('@/assets/images/navbar/btnBackArrow.png'),
  archive: require('@/assets/images/navbar/icArchive.png'),
  search: require('@/assets/images/navbar/ic_search.png'),
  addNote: require('@/assets/images/navbar/ic_addNote.png'),
  filter: require('@/assets/images/navbar/ic_filter.png'),
  addComment: require('@/assets/images/navbar/addComment.png'),
  commentCount: require('@/assets/images/navbar/btnSkype.png'),
  today: require('@/assets/images/navbar/btnToday.png'),
  timer: require('@/assets/images/navbar/icTimer.png'),
  timerStop: require('@/assets/images/navbar/icTimerStop.png'),
  open: require('@/assets/images/navbar/open.png'),
  openProfile: require('@/assets/images/navbar/openProfile.png'),
});

/** Of the main screens' bars. */
export const navbarItemImages = imageTable({
  refresh: require('./images/btnRefresh.png'),
  calendarToday: require('./images/btnToday.png'),
  menu: require('./images/btnMenu.png'),
  newMessage: require('./images/btnCompose.png'),
  notificationBell: require('./images/btn-notificaton.png'),
  btnFilter: require('@/assets/images/navbar/ic_filter.png'),
});
