import { useEffect, useEffectEvent } from 'react';
import { requestPermission } from '@/ui/permissions';
import { videoCall } from '@/ui/texts/appointments';
import { colors } from '@/ui/theme/colors';
import { LobbyPage, LobbyTitle } from './lobbyParts';
import { Spinner } from '@/ui/components/loading/Spinner';

interface Props {
  token: string | null;
  onPermissionDenied: () => void;
  onConnected: () => void;
}

/**
 * Asks for the camera and the microphone once the room is open to the user. Their answers also count when this is not
 * drawn any more: behind the phone's first question it says already what is missing.
 */
export function VideoCallConnecting({ token, onPermissionDenied, onConnected }: Props) {
  const ask = useEffectEvent(() => {
    requestPermission.request(
      'camera',
      (camera) => {
        // It is heard of once more if the user then allows it.
        if (camera !== 'authorized') return onPermissionDenied();
        requestPermission.request(
          'microphone',
          (microphone) => (microphone === 'authorized' ? onConnected() : onPermissionDenied()),
          true,
        );
      },
      true,
    );
  });
  useEffect(() => {
    if (token) ask();
  }, [token]);
  return (
    <LobbyPage>
      <Spinner size="large" color={colors.white} />
      <LobbyTitle>{videoCall.lobby.connecting.title}</LobbyTitle>
    </LobbyPage>
  );
}
