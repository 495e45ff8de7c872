import type { Clock } from './clock';
import { createTable } from './table';

export interface Appointment {
  id: number;
  /** The trainer. */
  userID: number;
  appointmentTypeID: number;
  /** "YYYY-MM-DD HH:mm:ss" in UTC. */
  startDate: string;
  endDate: string;
  attendents: number[];
  notes: string | null;
  isVideoCall: boolean;
  isRecurring: boolean;
  recurrenceRoot: number | null;
}

export interface TrainerNote {
  id: number;
  /** The client it is about. */
  userID: number;
  authorID: number;
  content: string;
  date: string;
  type: 'general' | 'workout';
  injury: boolean;
  attachTo: number | null;
}

export const APPOINTMENT_TYPES = [
  {
    appointmentTypeID: 61,
    name: 'Personal Training',
    isGroupAppointment: false,
    isActive: true,
    duration: 60,
    actionInfo: { isVideoCall: false },
  },
  {
    appointmentTypeID: 62,
    name: 'Video Check-in',
    isGroupAppointment: false,
    isActive: true,
    duration: 15,
    actionInfo: { isVideoCall: true },
  },
  {
    appointmentTypeID: 63,
    name: 'Small Group Training',
    isGroupAppointment: true,
    isActive: true,
    duration: 45,
    actionInfo: { isVideoCall: false },
  },
  {
    appointmentTypeID: 64,
    name: 'Initial Consultation',
    isGroupAppointment: false,
    isActive: true,
    duration: 30,
    actionInfo: { isVideoCall: false },
  },
];

const HOURS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'].map((weekDay) => ({
  weekDay,
  openAt: weekDay === 'saturday' ? 540 : 390,
  closeAt: weekDay === 'saturday' ? 840 : 1260,
}));

export const LOCATIONS = [
  {
    id: 11,
    businessID: 1,
    name: 'Harbourside',
    type: 'physical',
    address1: '14 Quay Street, Bristol',
    phoneNumber: '+44 117 496 0110',
    lat: 51.4496,
    lng: -2.6003,
    hours: HOURS,
  },
  {
    id: 12,
    businessID: 1,
    name: 'Clifton',
    type: 'physical',
    address1: '3 Regent Mews, Bristol',
    phoneNumber: '+44 117 496 0111',
    lat: 51.4552,
    lng: -2.6206,
    hours: HOURS,
  },
  {
    id: 13,
    businessID: 2,
    name: 'Northpeak Online',
    type: 'online',
    address1: '',
    phoneNumber: '',
    lat: 0,
    lng: 0,
    hours: [],
  },
];

const TAG_NAMES = ['Beginner', 'Advanced', 'Weight Loss', 'High Value', 'Morning', 'Marathon', 'Stability'];
export const TAGS = TAG_NAMES.map((name, index) => ({ id: 71 + index, name, type: 'General' }));

const product = (planID: number, name: string, description: string, amount: number, interval: number | null) => ({
  planID,
  name,
  description,
  planType: interval === null ? 'session' : 'plan',
  amount,
  currency: 'gbp',
  interval,
  intervalType: interval === null ? null : 'month',
  paymentLink: `https://harbourstrength.example.com/buy?plan=${planID}`,
  isActive: true,
});
export const PRODUCTS = [
  product(81, 'Online Coaching', 'A plan that changes with you, and an answer within a day.', 9900, 1),
  product(82, 'Hybrid Coaching', 'Online coaching and two sessions a month at the harbour.', 18900, 1),
  product(83, 'Ten Sessions', 'Ten hours of personal training, to be used within half a year.', 52000, null),
  product(84, 'Race Preparation', 'Twelve weeks to your half marathon.', 24000, 3),
];
export const COUPONS = [
  {
    couponID: 'WELCOME10',
    percentOff: 10,
    amountOff: null,
    currency: null,
    planList: null,
    maxRedemptions: null,
    timesRedeemed: 14,
    redeemBy: null,
  },
  {
    couponID: 'HARBOUR20',
    percentOff: null,
    amountOff: 2000,
    currency: 'gbp',
    planList: [{ planID: 83 }],
    maxRedemptions: 50,
    timesRedeemed: 12,
    redeemBy: null,
  },
  {
    couponID: 'SPRING',
    percentOff: 25,
    amountOff: null,
    currency: null,
    planList: null,
    maxRedemptions: 20,
    timesRedeemed: 20,
    redeemBy: null,
  },
];

export function createOffice(clock: Clock, newID: () => number) {
  const notes = createTable<TrainerNote>('note', newID);
  return {
    appointments: createTable<Appointment>('appointment', newID),
    notes,
    addNote: ({
      daysAgo = 0,
      ...note
    }: Pick<TrainerNote, 'userID' | 'authorID' | 'content'> & Partial<TrainerNote> & { daysAgo?: number }) =>
      notes.add({
        date: clock.stamp(daysAgo * 24 * 60),
        type: 'general',
        injury: false,
        attachTo: null,
        ...note,
      }),
    /** Texts of the consultation forms by client. */
    consultations: new Map<number, string>(),
    /** Support tickets that the app sent. */
    tickets: [] as { userID: number; subject: string; body: string }[],
  };
}
