import { useEffect, useState } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import setupAnimation from '@/assets/animations/setup.json';
import type { Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { useFocusEvents } from '@/navigation/focusEvents';
import type { ScreenProps } from '@/navigation/model';
import { AnimationPlayer } from '@/platform/animationPlayer';
import type { RootState } from '@/root/types';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Button } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { AnimatedVisibility, zoom } from '@/ui/components/motion/AnimatedVisibility';
import { FadeView } from '@/ui/components/motion/FadeView';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { TOUCH_MARGIN } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { setupScreen } from '@/ui/texts/signIn';
import { useTheme } from '@/ui/theme/theme';
import { isCustomThemedApp } from '@/feature/branding/selectors';
import { clearHistoryRoute } from '../actions';
import { settingUpTitles } from '../model';
import { countDocuments, isDownloaded } from '../selectors';
import { OnboardingVideoStep } from './OnboardingVideoStep';
import { Content, Description, Footer, SequenceThemed, Title } from './parts';
import { createSetup, type Setup, type SetupView } from './setup';
import { useSubmit } from './useSubmit';
import { WelcomeVideoStep } from './WelcomeVideoStep';

/** What a new user passes between the sign-in and the main screen. */
export default function LoginSequence({ params }: ScreenProps<'LoginSequence'>) {
  const dispatch = useDispatch();
  const store = useStore<RootState, Action>();
  const isReady = useAppSelector(isDownloaded);
  const [view, setView] = useState<SetupView>();
  const [setup] = useState(() => createSetup(store, setView));

  useFocusEvents(({ type }) => {
    if (type === 'didFocus' && params.clearRoutesAfterNavigation) dispatch(clearHistoryRoute());
  });
  useEffect(() => {
    setup.start();
    return setup.stop;
  }, [setup]);
  useEffect(() => {
    if (isReady) setup.onDownloaded();
  }, [setup, isReady]);
  // A picture that was cut after a restart, or sent once more, arrives while its step shows.
  const hasPicture = useAppSelector((state) => User.hasProfilePicture(User.profile(state, User.signedInId(state))));
  const isOver = hasPicture && view?.step === 'profilePicture' && !view.disableButtons;
  useEffect(() => {
    if (isOver) setup.skip();
  }, [setup, isOver]);

  if (!view) return null;
  return (
    <SequenceThemed>
      <Page view={view} setup={setup} />
      <AnimatedVisibility
        visible={view.video === 'welcomeVideo'}
        duration={300}
        styleBuilder={zoom}
        style={styles.cover}
      >
        <WelcomeVideoStep onSkip={() => void setup.leaveWelcomeVideo()} />
      </AnimatedVisibility>
      <AnimatedVisibility
        visible={view.video === 'onBoardingVideo'}
        duration={300}
        styleBuilder={zoom}
        style={styles.cover}
      >
        <OnboardingVideoStep onSkip={setup.leaveOnboardingVideo} />
      </AnimatedVisibility>
    </SequenceThemed>
  );
}

function Page({ view, setup }: { view: SetupView; setup: Setup }) {
  const { type, texts, buttons } = useTheme();
  const submit = useSubmit(setup);
  const { step, disableButtons, submitText, skipText, showSubmit, showProgressbar } = view;
  return (
    <View aria-hidden={view.video !== null} style={styles.page}>
      <StatusBar barStyle={type} />
      <Content>
        <AnimationPlayer source={setupAnimation} segment={view.segment} loop={view.loop} style={styles.animation} />
        <Animated.View style={[styles.texts, { transform: [{ translateX: setup.titleOffset }] }]}>
          <Title text={view.title} color={texts.title.color} />
        </Animated.View>
        <Description text={setupScreen.description} color={texts.p.color} />
      </Content>
      <Footer>
        {showProgressbar && (
          <Animated.View style={{ opacity: setup.barOpacity }}>
            <Progress />
          </Animated.View>
        )}
        <FadeView visible={showSubmit} duration={300} style={styles.buttons}>
          <Button
            text={submitText}
            buttonStyle={[styles.submit, { backgroundColor: buttons.general.backgroundColor }]}
            textStyle={{ color: buttons.general.text.color }}
            disabled={disableButtons}
            onPress={() => submit(step)}
          />
          <TextLinkButton
            text={skipText}
            // The links of a business's own app are made for white pages.
            textColor={isCustomThemedApp ? texts.p.color : undefined}
            disabled={skipText === ''}
            style={styles.skip}
            onPress={setup.skip}
          />
        </FadeView>
      </Footer>
    </View>
  );
}

/** The documents arrive together: the bar passes one after the other all the same, so that each can be read. */
function useSteadyCount(): number {
  const count = useAppSelector(countDocuments);
  const [shown, setShown] = useState(count);
  useEffect(() => {
    if (shown >= count) return;
    const timer = setTimeout(() => setShown(shown + 1), shown === 0 ? 0 : 250);
    return () => clearTimeout(timer);
  }, [shown, count]);
  return shown;
}

function Progress() {
  const count = useSteadyCount();
  const { progressBar, texts } = useTheme();
  const filled = useAnimatedValue(count / 3);
  useEffect(() => timing(filled, count / 3, 200).start(), [filled, count]);
  const translateX = filled.interpolate({ inputRange: [0, 1], outputRange: [-BAR_WIDTH, 0] });
  return (
    <View style={styles.progress}>
      <View
        role="progressbar"
        aria-label={setupScreen.title}
        aria-valuenow={Math.round((count / 3) * 100)}
        style={[styles.track, { backgroundColor: progressBar.backgroundColor }]}
      >
        <Animated.View style={[styles.bar, { backgroundColor: progressBar.barColor, transform: [{ translateX }] }]} />
      </View>
      <Label style={[styles.progressText, { color: texts.p.color }]}>{settingUpTitles[count]}</Label>
    </View>
  );
}

const BAR_WIDTH = 258;

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: StyleSheet.absoluteFill,
  animation: { width: 230, height: 244 },
  texts: { marginTop: 24, marginBottom: 12 },
  buttons: { alignItems: 'center' },
  submit: { minWidth: 280, minHeight: 52 },
  skip: { marginVertical: TOUCH_MARGIN.top },
  progress: { alignItems: 'center', paddingBottom: 24 },
  track: { width: BAR_WIDTH, height: 10, borderRadius: 5, overflow: 'hidden' },
  bar: { width: BAR_WIDTH, height: 10, borderRadius: 5 },
  progressText: { minHeight: 16, marginTop: 8, fontSize: 12, lineHeight: 16 },
});
