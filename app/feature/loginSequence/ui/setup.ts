import { Animated, Dimensions, Easing } from 'react-native';
import type { Store } from 'redux';
import type { Action } from '@/base/effects/epic';
import { showAlert } from '@/platform/alert';
import type { RootState } from '@/root/types';
import { timing } from '@/ui/components/animate';
import { dialogs } from '@/ui/texts/dialogs';
import { setupScreen } from '@/ui/texts/signIn';
import * as User from '@/base/account/selectors';
import * as Group from '@/base/settings/selectors';
import { downloadInitData, loginSequenceCompleted, startFirstTimeExpirience } from '../actions';
import { findNextStep, type ButtonStep, type SetupStep, type VideoStep } from '../model';
import { initialScreens, isDownloaded, screens } from '../selectors';
import { findLook, type Segment } from './steps';

export interface SetupView {
  /** None when the last step is over and the main screen is about to come. */
  step?: SetupStep;
  title: string;
  /** What the animation plays now. */
  segment?: Segment;
  loop: boolean;
  showProgressbar: boolean;
  showSubmit: boolean;
  submitText: string;
  /** Empty: the step cannot be skipped. */
  skipText: string;
  disableButtons: boolean;
  /** The video that covers all else. */
  video: VideoStep | null;
}

const firstView: SetupView = {
  step: 'settingUp',
  title: '',
  loop: false,
  showProgressbar: false,
  showSubmit: false,
  submitText: '',
  skipText: '',
  disableButtons: false,
  video: null,
};

const MOVE = 300;
/** The part of the animation that tells of work under way. */
const BUSY: Segment = [45, 60];
/** A main screen that comes within this time needs no such sign. */
const SOON = 700;
/** After this time the user may ask for the main screen again. */
const PATIENCE = 3000;

export type Setup = ReturnType<typeof createSetup>;

/**
 * Leads through the steps of the set-up, one after the other. Which of them are left is asked anew after each: one may
 * have become needless meanwhile. The screen draws what `onChange` tells it.
 */
export function createSetup(store: Store<RootState, Action>, onChange: (view: SetupView) => void) {
  const width = () => Dimensions.get('window').width;
  const titleOffset = new Animated.Value(width());
  const barOpacity = new Animated.Value(0);
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let view = firstView;

  const change = (part: Partial<SetupView>) => {
    view = { ...view, ...part };
    onChange(view);
  };

  // What the end of the screen cuts short never goes on.
  const wait = (milliseconds: number) =>
    new Promise<void>((resolve) => {
      const timer = setTimeout(() => {
        timers.delete(timer);
        resolve();
      }, milliseconds);
      timers.add(timer);
    });
  const run = (animation: Animated.CompositeAnimation) =>
    new Promise<void>((resolve) => {
      animation.start(({ finished }) => {
        if (finished) resolve();
      });
    });
  const slideIn = () => {
    titleOffset.setValue(width());
    return run(timing(titleOffset, 0, MOVE, Easing.out(Easing.ease)));
  };
  const slideOut = () => run(timing(titleOffset, -width(), MOVE, Easing.in(Easing.ease)));

  const findNext = () => {
    const state = store.getState();
    return findNextStep(view.step, screens(state), initialScreens(state));
  };
  const lookOf = (step: ButtonStep) => {
    const { sex } = User.profile(store.getState(), store.getState().user.userid ?? 0);
    return findLook(step, sex === undefined || sex === 'female');
  };

  async function showSettingUp(): Promise<void> {
    const state = store.getState();
    // At the first sign-in only its answer knows the business.
    const business = Group.groupName(state) || state.user.groupname;
    change({ title: [setupScreen.title, business].join('\n').trim(), segment: BUSY, loop: true });
    await wait(100);
    change({ showProgressbar: true });
    await run(timing(barOpacity, 1, MOVE));
    await slideIn();
    await wait(1000);
    store.dispatch(startFirstTimeExpirience());
  }

  async function hideSettingUp(): Promise<void> {
    change({ segment: [120, 158], loop: false });
    store.dispatch(downloadInitData());
    await wait(800);
    await run(timing(barOpacity, 0, MOVE));
    change({ showProgressbar: false });
    await slideOut();
    await moveOn();
  }

  async function complete(): Promise<void> {
    change({ disableButtons: true });
    store.dispatch(loginSequenceCompleted());
    await wait(SOON);
    // What the buttons of the last step say has been done, or was not wanted.
    change({ segment: BUSY, loop: true, showSubmit: false });
    await wait(PATIENCE);
    change({ disableButtons: false, showSubmit: true, submitText: 'CONTINUE', skipText: '' });
  }

  async function show(): Promise<void> {
    const { step } = view;
    if (!step) return complete();
    if (step === 'settingUp') return showSettingUp();
    if (step === 'welcomeVideo' || step === 'onBoardingVideo') return change({ video: step, disableButtons: false });
    const look = lookOf(step);
    change({ segment: look.enter });
    if (look.enterWait > 0) await wait(look.enterWait);
    const { title, submit: submitText, skip: skipText = '' } = look;
    change({ title, submitText, skipText, showSubmit: true, showProgressbar: false, disableButtons: false });
    await slideIn();
  }

  async function moveOn(): Promise<void> {
    change({ step: findNext() });
    await show();
  }

  async function hide(): Promise<void> {
    const { step } = view;
    if (!step) return complete();
    if (step === 'settingUp' || step === 'welcomeVideo' || step === 'onBoardingVideo') return;
    change({ disableButtons: true });
    const look = lookOf(step);
    change({ segment: look.leave });
    await wait(look.leaveWait);
    await slideOut();
    await wait(MOVE);
    await moveOn();
  }

  const isOnline = () => {
    const { connectivityInfo } = store.getState().connectivityState;
    if (!connectivityInfo) showAlert(dialogs.errorNoConnection);
    return connectivityInfo;
  };

  return {
    titleOffset,
    barOpacity,
    /** Who has all documents from an earlier try goes on where it ended. */
    start: () => void (isDownloaded(store.getState()) ? moveOn() : show()),
    onDownloaded: () => void (view.step === 'settingUp' && hideSettingUp()),
    /** Leaves the step; after the last one asks for the main screen once more. */
    skip: () => void (!view.disableButtons && isOnline() && hide()),
    complete: () => void complete(),
    leaveWelcomeVideo: async (): Promise<void> => {
      // Its end and a tap may come together.
      if (view.video !== 'welcomeVideo') return;
      change({ video: null });
      await wait(700);
      await moveOn();
    },
    /** This step is the last one. Its video stays, so that nothing flashes up before the main screen. */
    leaveOnboardingVideo: () => void (!view.disableButtons && isOnline() && moveOn()),
    stop: () => {
      timers.forEach(clearTimeout);
      titleOffset.stopAnimation();
      barOpacity.stopAnimation();
    },
  };
}
