import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { releaseTalkingHead, holdTalkingHead } from '../actions';

/** Draws nothing: while it is there, the trainer's floating picture is not. */
export function HideTalkingHead() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(holdTalkingHead());
    return () => void dispatch(releaseTalkingHead());
  }, [dispatch]);
  return null;
}

/** Stands at the end of a client's list, so that the last row can be scrolled clear of the floating picture. */
export function TalkingHeadSpacer() {
  const height = useAppSelector((state) => (User.isClient(state) ? state.talkingHeadVisibility.position : null));
  return height === null ? null : <View style={{ height }} />;
}
