/** A sound file of the app, as `require` gives it. */
export type SoundFile = number;

export interface Sound {
  /** From its start. Tells whether it was played to its end; of a sound that is stopped nothing is heard. */
  play: (onEnd: (isPlayed: boolean) => void) => void;
  pause: () => void;
  stop: () => void;
  /** Loads the file again after it could not be played. */
  reset: () => void;
  release: () => void;
}

export interface Audio {
  load(file: SoundFile): Sound;
  /** Takes the phone's sound, alone or beside other apps, or gives it back unless it is heard. Needed on iOS only. */
  setSessionActive(isActive: boolean, isAlone: boolean): Promise<void>;
  /** Sounds are heard with the phone's silent switch on, too, beside those of other apps or in their place. */
  playAlways(mixWithOthers: boolean): Promise<void>;
}
