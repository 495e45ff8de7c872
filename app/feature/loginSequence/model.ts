export interface LoginSequenceState {
  /** Notifications were permitted when the first data were downloaded. */
  permissions: boolean;
  /** The business's own app icon was set. */
  iconSet: boolean;
}
