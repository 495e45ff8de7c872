import { imageTable } from '@/ui/media/imageTable';

export const appointmentImages = imageTable({
  appointment: require('./images/appointment.png'),
  addClient: require('./images/addClient.png'),
});
