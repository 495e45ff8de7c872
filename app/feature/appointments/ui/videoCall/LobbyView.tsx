import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { PrimaryButton } from '@/ui/components/Button';
import { StarRating } from '@/ui/components/starRating/StarRating';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { openSettingAction } from '@/ui/permissions';
import { videoCall } from '@/ui/texts/appointments';
import { colors } from '@/ui/theme/colors';
import { LOBBY_STATE, type LobbyState } from '../../videoCall/model';
import { LobbyButton, LobbyPage, LobbyText, LobbyTitle } from './lobbyParts';
import { videoCallImages as images } from './videoCallImages';

interface Content {
  icon?: ImageSourcePropType;
  title: string;
  description?: string;
  /** To join again: below the texts, or floating where stars ask for the first touch. */
  button?: string;
  link?: string;
  hasStars?: boolean;
}

const { lobby } = videoCall;
const CONTENTS: { [State in LobbyState]?: Content } = {
  [LOBBY_STATE.CALL_ENDED]: { ...lobby.callEnded, hasStars: true },
  [LOBBY_STATE.SESSION_ENDED]: { ...lobby.sessionEnded, hasStars: true },
  [LOBBY_STATE.RATING_SUBMITTED]: { ...lobby.ratingSubmitted, icon: images.checkMark },
  [LOBBY_STATE.CONNECTION_ERROR]: { ...lobby.connectionError, icon: images.noConnection },
  [LOBBY_STATE.PERMISSION_DENIED]: { ...lobby.permissionDenied, link: lobby.permissionDenied.managePermission },
};

interface Props {
  lobbyState: LobbyState;
  onRate: (rating: number) => void;
  onRejoin: () => void;
}

/** What stands in place of a call that is over, or could not begin. */
export function LobbyView({ lobbyState, onRate, onRejoin }: Props) {
  const content = CONTENTS[lobbyState];
  if (!content) return null;
  const { icon, title, description, button, link, hasStars = false } = content;
  return (
    <>
      <LobbyPage>
        {icon !== undefined && <Image source={icon} style={styles.icon} />}
        <LobbyTitle>{title}</LobbyTitle>
        {description !== undefined && <LobbyText>{description}</LobbyText>}
        {link !== undefined && <TextLinkButton text={link} textStyle={styles.link} onPress={openSettingAction} />}
        {hasStars && <StarRating key={lobbyState} onRatingCallback={onRate} />}
        {button !== undefined && !hasStars && <PrimaryButton text={button} onPress={onRejoin} />}
      </LobbyPage>
      {button !== undefined && hasStars && <LobbyButton text={button} onPress={onRejoin} />}
    </>
  );
}

const styles = StyleSheet.create({
  icon: { width: 60, height: 60 },
  link: { color: colors.white, textDecorationLine: 'underline' },
});
