/** What a notification carries beside its texts. */
export type NotificationData = Record<string, unknown>;

export interface ReceivedNotification {
  /** It came while the user looked at the app. */
  foreground: boolean;
  /** The user pressed it. */
  userInteraction: boolean;
  message: { title: string; body: string };
  data: NotificationData;
}

/** The user pressed a notification, or one of its buttons. */
export interface NotificationPress {
  notificationId: string;
  /** Null: the notification itself. */
  button: string | null;
  /** What the user typed into the notification. */
  userText: string;
  notification: ReceivedNotification;
}

/** A notification of the app itself, shown also while the app is not running. */
export interface LocalNotification {
  id: string;
  title?: string;
  message: string;
  /** Absent: at once, even while the user looks at the app. */
  date?: Date;
  /** A file of app/assets/sounds; the phone's own sound when absent. */
  soundName?: string;
  data: NotificationData;
}

export interface Push {
  /**
   * Registers the phone. It tells its address for push notifications, now and whenever it changes, and hands on what it
   * receives. The listeners of an earlier call are heard no more.
   */
  configure(listeners: {
    onRegister: (token: string) => void;
    onNotification: (notification: ReceivedNotification) => void;
  }): void;
  /** To be called once. The press that started the app is heard too. */
  onPress(listener: (press: NotificationPress) => void): void;
  /** The press is dealt with. Until then Android shows a reply as being sent. */
  complete(notificationId: string, isSent?: boolean): void;

  schedule(notification: LocalNotification): void;
  /** Of the app's own notifications, those that wait and carry such data. */
  cancel(isMeant: (data: NotificationData, id: string) => boolean): void;

  /** Takes away what the phone's list still shows of the app. */
  clearTray(): void;
  setBadge(count: number): void;
}
