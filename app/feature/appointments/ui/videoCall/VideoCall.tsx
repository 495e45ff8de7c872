import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { dayjs } from '@/ui/format/day';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import type { RootState } from '@/root/types';
import { videoCall } from '../../selectors';
import * as actions from '../../videoCall/actions';
import { LOBBY_STATE, shouldShowCloseIcon, type CallRecord } from '../../videoCall/model';
import { FeedbackView } from './FeedbackView';
import { LobbyView } from './LobbyView';
import { VideoCallConnecting } from './VideoCallConnecting';
import { VideoRoomView } from './VideoRoomView';

/** The picture of the other side: of the appointment's first client, or of its trainer. */
function partnerPicture(state: RootState): string | null {
  const { appointment } = videoCall(state);
  const client = User.isTrainer(state) ? appointment?.attendents?.[0] : undefined;
  const id = client ? client.id : appointment?.userID;
  return (id && User.profileById(state, id)?.profileIconUrl) || client?.profileIconUrl || null;
}

/** A call, with what comes before and after it. */
export default function VideoCall() {
  const dispatch = useDispatch();
  const { token, room, lobbyState, appointment, feedback } = useAppSelector(videoCall);
  const userID = useAppSelector(User.signedInId);
  const isTrainer = useAppSelector(User.isTrainer);
  const picture = useAppSelector(partnerPicture);
  const appointmentID = appointment?.id ?? 0;

  const endCall = (record: CallRecord) => {
    const minutes = dayjs.utc().diff(dayjs.utc(appointment?.startDate), 'minute');
    dispatch(qdUsageThrowEvent(EVENT_ACTION.VIDEO_CALL_END, { ...record, appointmentID, minutes }));
    dispatch(actions.disconnectVideoCall(record));
  };

  return (
    <View style={styles.page}>
      <HideTalkingHead />
      {lobbyState === LOBBY_STATE.CONNECTED ? (
        token &&
        room && (
          <VideoRoomView
            roomName={room}
            token={token}
            startDateTime={appointment?.startDate ?? null}
            userID={userID}
            isTrainer={isTrainer}
            remoteParticipantProfileUrl={picture}
            handleDisconnectVideoCall={endCall}
            handleVideoCallConnectionError={() => dispatch(actions.videoCallConnectionError())}
            handleEndVideoCallSession={(record) => dispatch(actions.endVideoCallSession(record))}
          />
        )
      ) : (
        <>
          <Header
            {...buildHeaderProps({
              headerTransparent: true,
              headerTitleReplaceable: false,
              statusBarColor: colors.gray8,
              headerLeft: shouldShowCloseIcon(lobbyState) && <CloseButton color={colors.white} />,
            })}
          />
          {lobbyState === LOBBY_STATE.CONNECTING ? (
            <VideoCallConnecting
              token={token}
              onPermissionDenied={() => dispatch(actions.videoCallPermissionDenied())}
              onConnected={() => dispatch(actions.videoCallConnected())}
            />
          ) : lobbyState === LOBBY_STATE.RATING_FEEDBACK ? (
            <FeedbackView
              onSubmit={(text) => dispatch(actions.submitVideoCallFeedbackEpic({ ...feedback, feedback: text }))}
            />
          ) : (
            <LobbyView
              lobbyState={lobbyState}
              onRate={(rating) => dispatch(actions.ratingVideoCall(rating, appointmentID, feedback))}
              onRejoin={() => dispatch(actions.rejoinVideoCall(appointmentID))}
            />
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.gray8 } });
