import type { ImageSourcePropType } from 'react-native';

/** By the tab's name: those of the main screens and of a client's profile. The open tab has the filled form. */
export const tabImages: Partial<Record<string, { closed: ImageSourcePropType; open: ImageSourcePropType }>> = {
  Dash: { closed: require('./images/icDash.png'), open: require('./images/icDash-open.png') },
  Plans: { closed: require('./images/icPlans.png'), open: require('./images/icPlans-open.png') },
  Calendar: { closed: require('./images/icCalendar.png'), open: require('./images/icCalendar-open.png') },
  Messenger: { closed: require('./images/icMessenger.png'), open: require('./images/icMessenger-open.png') },
  More: { closed: require('./images/icMore.png'), open: require('./images/icMore-open.png') },
  Overview: { closed: require('./images/icOverview.png'), open: require('./images/icOverview-open.png') },
  Appts: { closed: require('./images/icAppts.png'), open: require('./images/icAppts-open.png') },
  Clients: { closed: require('./images/icClients.png'), open: require('./images/icClients-open.png') },
  MainPM: { closed: require('./images/ic_mainPm.png'), open: require('./images/ic_mainPm-open.png') },
  ClientProfile: { closed: require('./images/ic_moreClient.png'), open: require('./images/ic_moreClient-open.png') },
  Profile: { closed: require('./images/ic_summary.png'), open: require('./images/ic_summary-open.png') },
  ProfileDetails: {
    closed: require('./images/ic_profileDetails.png'),
    open: require('./images/ic_profileDetails-open.png'),
  },
  Attachments: { closed: require('./images/ic_attachment.png'), open: require('./images/ic_attachment-open.png') },
  Consultation: { closed: require('./images/ic_consultation.png'), open: require('./images/ic_consultation-open.png') },
  Notes: { closed: require('./images/ic_notes.png'), open: require('./images/ic_notes-open.png') },
};
