export type ConnectionType =
  | 'none'
  | 'wifi'
  | 'cellular'
  | 'unknown'
  | 'bluetooth'
  | 'ethernet'
  | 'wimax'
  | 'vpn'
  | 'other';

export interface Connection {
  type: ConnectionType;
}

/** Tells whether the phone is online, and through what. Each listener also hears the state at its start. */
export interface Connectivity {
  isOnline(): Promise<boolean>;
  onOnlineChange(listener: (isOnline: boolean) => void): () => void;
  onConnectionChange(listener: (connection: Connection) => void): () => void;
}
