import { imageTable } from '@/ui/media/imageTable';

/** The body of each sex, and for each site a picture that lies over it. */
export const bodyImages = {
  male: imageTable({
    outline: require('./images/male/outline.png'),
    chest: require('./images/male/chest.png'),
    hips: require('./images/male/hips.png'),
    leftBicep: require('./images/male/leftBicep.png'),
    leftCalf: require('./images/male/leftCalf.png'),
    leftForearm: require('./images/male/leftForearm.png'),
    leftThigh: require('./images/male/leftThigh.png'),
    neck: require('./images/male/neck.png'),
    rightBicep: require('./images/male/rightBicep.png'),
    rightCalf: require('./images/male/rightCalf.png'),
    rightForearm: require('./images/male/rightForearm.png'),
    rightThigh: require('./images/male/rightThigh.png'),
    shoulders: require('./images/male/shoulders.png'),
    waist: require('./images/male/waist.png'),
  }),
  female: imageTable({
    outline: require('./images/female/outline.png'),
    chest: require('./images/female/chest.png'),
    hips: require('./images/female/hips.png'),
    leftBicep: require('./images/female/leftBicep.png'),
    leftCalf: require('./images/female/leftCalf.png'),
    leftForearm: require('./images/female/leftForearm.png'),
    leftThigh: require('./images/female/leftThigh.png'),
    neck: require('./images/female/neck.png'),
    rightBicep: require('./images/female/rightBicep.png'),
    rightCalf: require('./images/female/rightCalf.png'),
    rightForearm: require('./images/female/rightForearm.png'),
    rightThigh: require('./images/female/rightThigh.png'),
    shoulders: require('./images/female/shoulders.png'),
    waist: require('./images/female/waist.png'),
  }),
};
