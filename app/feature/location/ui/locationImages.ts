import { imageTable } from '@/ui/media/imageTable';

export const locationImages = imageTable({
  icLocationpin: require('./images/icLocationpin.png'),
  icFacebook: require('./images/icFacebook.png'),
  icInstagram: require('./images/icInstagram.png'),
  icTwitter: require('./images/icTwitter.png'),
  location: require('./images/location.png'),
  directions: require('./images/directions.png'),
  phone: require('./images/phone.png'),
  workdays: require('./images/workdays.png'),
});
