import { runEpics } from '@/testing/epics';
import { deepLinkReceive } from './actions';
import { deepLinkEpic } from './epic';
import { UriParser } from './uriParser';

test.each([
  ['quellorand://message/77', { action: 'msg.open', threadID: '77' }],
  ['quellorand:///MESSAGE/77', { action: 'msg.open', threadID: '77' }],
  ['quellorand://workout/5', { action: 'dailyWorkout.open', dailyWorkoutID: '5' }],
  ['quellorand://login/abc/user/9', { action: 'login', loginToken: 'abc', userID: '9' }],
  ['quellorand://workout/5/message/7', { action: 'msg.open', dailyWorkoutID: '5', threadID: '7' }],
  ['quellorand://group/', { action: 'msg.open' }],
  ['quellorand://?action=msg.open&threadID=7=8', { action: 'msg.open', threadID: '7' }],
  ['quellorand://a/b?x=%201', { 'a/b?x': '%201' }],
  ['quellorand://', {}],
  ['QUELLORAND://message/77', {}],
  ['other://message/77', {}],
])('%s asks for %j', (url, action) => expect(UriParser.parse(url)).toEqual(action));

test('a link opens what it names, and nothing where it names nothing', () => {
  const { dispatch, types } = runEpics([deepLinkEpic]);
  dispatch(deepLinkReceive('other://message/77'));
  dispatch(deepLinkReceive('quellorand://user/9'));
  expect(types()).toEqual(['DEEP_LINK_RECEIVE', 'DEEP_LINK_RECEIVE']);
  dispatch(deepLinkReceive('quellorand://message/77'));
  expect(types()).toHaveLength(4);
});
