import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { releaseTalkingHead, holdTalkingHead } from './actions';

/** Draws nothing: while it is there, the trainer's floating picture is not. */
export function HideTalkingHead() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(holdTalkingHead());
    return () => void dispatch(releaseTalkingHead());
  }, [dispatch]);
  return null;
}

/** It floats so far above the end of a page without a tab bar, its badge included. */
const RISE = 24;

/** So much is left free at the end of a client's list, so that its last row can be scrolled clear of that picture. */
export const useTalkingHeadSpace = () =>
  useAppSelector((state) => (User.isClient(state) ? state.talkingHeadVisibility.position + RISE : 0));

export const TalkingHeadSpacer = () => <View style={{ height: useTalkingHeadSpace() }} />;
