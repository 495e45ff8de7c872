import type { ImageSourcePropType } from 'react-native';

/** By the tab's name: those of the main screens and of a client's profile. */
export const tabImages: Partial<Record<string, ImageSourcePropType>> = {
  Dash: require('./images/icDash.png'),
  Plans: require('./images/icPlans.png'),
  Calendar: require('./images/icCalendar.png'),
  Messenger: require('./images/icMessenger.png'),
  Gym: require('./images/location.png'),
  More: require('./images/icMore.png'),
  Overview: require('./images/icOverview.png'),
  Appts: require('./images/icAppts.png'),
  Clients: require('./images/icClients.png'),
  MainPM: require('./images/ic_mainPm.png'),
  ClientProfile: require('./images/ic_moreClient.png'),
  Profile: require('./images/ic_summary.png'),
  ProfileDetails: require('./images/ic_profileDetails.png'),
  Attachments: require('./images/ic_attachment.png'),
  Consultation: require('./images/ic_consultation.png'),
  Goals: require('./images/ic_goals.png'),
  Notes: require('./images/ic_notes.png'),
};
