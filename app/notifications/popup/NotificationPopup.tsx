import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { topRoute } from '@/navigation/selectors';
import type { RootState } from '@/root/types';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { PopupBanner } from './PopupBanner';
import { playSound } from './popupSound';
import { popupEvents, SHOW_POPUP, type PopupMessage } from './showPopup';

/** Milliseconds. */
const SHOWN_FOR = 4000;
const isInCall = (state: RootState) => topRoute(state) === 'VideoCall';

/** Shows what comes while the app is open, above every screen. Stands once at the root. */
export function NotificationPopup() {
  const dispatch = useDispatch();
  const [message, setMessage] = useState<PopupMessage | null>(null);
  const slide = useAnimatedValue(0);
  const store = useStore<RootState>();
  const show = useEffectEvent((next: PopupMessage) => {
    setMessage(next);
    if (!isInCall(store.getState())) playSound(next.type);
  });
  useEffect(() => popupEvents.on(SHOW_POPUP, (next) => show(next)), []);
  useEffect(() => {
    if (!message) return;
    const visit = Animated.sequence([timing(slide, 1, 250), Animated.delay(SHOWN_FOR), timing(slide, 0, 200)]);
    visit.start(({ finished }) => {
      if (finished) setMessage(null);
    });
    return () => visit.stop();
  }, [message, slide]);
  if (!message) return null;

  const onPress = () => {
    setMessage(null);
    slide.setValue(0);
    if (message.action) dispatch(message.action);
  };
  return <PopupBanner message={message} slide={slide} onPress={onPress} />;
}
