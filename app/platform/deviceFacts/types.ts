/** What helps our support to understand a problem. */
export interface DeviceFacts {
  manufacturer: string;
  model: string;
  appName: string;
  osName: string;
  /** In bytes. Not a number where the phone cannot tell. */
  freeStorage: number;
  /** In points. */
  screen: { width: number; height: number };
}
