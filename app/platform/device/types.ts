/** What the phone tells about itself. */
export interface Device {
  /** Of the installed app, as its store shows it. */
  appVersion: string;
  osVersion: string;
  /** Names this installation to the service. */
  deviceId: string;
}

/** In points; `scale` is the number of pixels to a point. */
export interface WindowSize {
  width: number;
  height: number;
  scale: number;
}
