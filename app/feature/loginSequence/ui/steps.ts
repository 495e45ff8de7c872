import { setupEmailNotification, setupProfilePicture } from '@/ui/texts/signIn';
import type { ButtonStep } from '../model';

/** First and last frame of a part of the set-up animation. */
export type Segment = readonly [number, number];

/** Waits are in milliseconds, from the begin of the segment to the move of the title. */
interface Look {
  title: string;
  submit: string;
  /** None: the step cannot be skipped. */
  skip?: string;
  enter: Segment;
  enterWait: number;
  leave: Segment;
  leaveWait: number;
}

/** The animation has a portrait for each sex. */
const profilePicture = (enter: Segment, leave: Segment): Look => ({
  title: setupProfilePicture.title,
  submit: setupProfilePicture.takePictureButton,
  skip: setupProfilePicture.skipButton,
  enter,
  enterWait: 500,
  leave,
  leaveWait: 1000,
});

export function findLook(step: ButtonStep, isFemale: boolean): Look {
  switch (step) {
    case 'appIcon':
      return {
        title: 'Personalizing your app icon',
        submit: 'CONTINUE',
        enter: [180, 190],
        enterWait: 800,
        leave: [210, 230],
        leaveWait: 500,
      };
    case 'profilePicture':
      return isFemale ? profilePicture([322, 360], [361, 387]) : profilePicture([259, 295], [295, 322]);
    case 'notifications':
      return {
        title: 'Turn on in-app notifications',
        submit: 'TURN ON NOTIFICATIONS',
        skip: setupEmailNotification.skipButton,
        enter: [410, 433],
        enterWait: 0,
        leave: [433, 462],
        leaveWait: 500,
      };
    case 'emailNotifications':
      return {
        title: setupEmailNotification.title,
        submit: setupEmailNotification.submitButton,
        skip: setupEmailNotification.skipButton,
        enter: [478, 513],
        enterWait: 500,
        leave: [513, 547],
        leaveWait: 700,
      };
  }
}
