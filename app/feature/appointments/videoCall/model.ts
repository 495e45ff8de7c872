/** Opens the room of one call. */
export interface VideoCallToken {
  token: string;
  room: string;
}

/** What the room tells of a call that has ended, and what the user then says of it. */
export interface CallRecord {
  /** As the rooms' service names it; empty when the room was never entered. */
  roomSid?: string;
  roomName?: string;
  /** From 1 to 5. */
  rating?: number;
  appointmentID?: number;
  /** What was wrong. */
  feedback?: string;
}

/** What the screen of a call shows. */
export const LOBBY_STATE = {
  CONNECTING: 'connecting',
  CONNECTED: 'connected',
  CALL_ENDED: 'callEnded',
  SESSION_ENDED: 'sessionEnded',
  RATING_FEEDBACK: 'ratingFeedback',
  RATING_SUBMITTED: 'ratingSubmitted',
  CONNECTION_ERROR: 'connectionError',
  PERMISSION_DENIED: 'permissionDenied',
} as const;
export type LobbyState = (typeof LOBBY_STATE)[keyof typeof LOBBY_STATE];

const WITHOUT_CLOSE_ICON: readonly LobbyState[] = [
  'connecting',
  'connected',
  'sessionEnded',
  'ratingFeedback',
  'callEnded',
];
export const shouldShowCloseIcon = (lobbyState: LobbyState) => !WITHOUT_CLOSE_ICON.includes(lobbyState);
