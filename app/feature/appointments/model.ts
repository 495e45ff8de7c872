/** What is waited for. One that is held shows meanwhile, as it was. */
export const loadingAppointment = (id: number) => `appointment ${id}, anew`;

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

/** "YYYY-MM-DD HH:mm:ss" */
export interface Times {
  startDate: string;
  endDate: string;
}

/** Its times are UTC from the service, local once it is stored. */
export interface Appointment extends Times {
  id: number;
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

/** What the editor saves of an appointment, or of each one in a series. */
export interface AppointmentSaveData {
  appointmentTypeID: number;
  notes: string | null;
  attendents: { userID: number }[];
  actionInfo: { isVideoCall?: boolean };
  isRecurring?: boolean;
}
