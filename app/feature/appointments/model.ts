/** A client who takes part. Two spellings of the names are read. */
export interface Attendent {
  /** The client's, as `userID`. */
  id: number;
  userID: number;
  firstName?: string;
  lastName?: string;
  firstname?: string;
  lastname?: string;
  profileIconUrl?: string | null;
}

export interface Appointment {
  id: number;
  /** "YYYY-MM-DD HH:mm:ss": UTC from the service, local once it is stored. */
  startDate: string;
  endDate: string;
  /** The trainer's. */
  userID?: number;
  appointmentType?: { appointmentTypeID?: number; name: string; isGroupAppointment?: boolean };
  attendents?: Attendent[];
  /** Shared with the clients. */
  notes?: string | null;
  actionInfo?: { isVideoCall?: boolean } | null;
  isRecurring?: boolean;
  /** The first one of its series. */
  recurrenceRoot?: number | null;
}

export interface AppointmentType {
  appointmentTypeID: number;
  name: string;
  isGroupAppointment?: boolean;
  isActive?: boolean;
  /** Minutes. */
  duration?: number;
  actionInfo?: { isVideoCall?: boolean } | null;
}

/** Opens the room of one call. */
export interface VideoCallToken {
  token: string;
  room: string;
}
