import { APIDateTimeFormat, type Dayjs } from '@/ui/format/day';
import { max, moreThan } from '@/ui/format/validators';
import { TYPE } from './model';

export type Figure = 'restingHeartRate' | 'systolic' | 'diastolic';

const LIMITS = [moreThan(0), max(999)];
/** The form's fields: empty, or a figure that somebody can have. */
export const ENTRY_FIELDS: Record<Figure, [string, typeof LIMITS]> = {
  restingHeartRate: ['', LIMITS],
  systolic: ['', LIMITS],
  diastolic: ['', LIMITS],
};

export interface Night {
  /** Local times. */
  bed: Dayjs;
  wakeUp: Dayjs;
}

/** Both times may be the same, never the wrong way round. */
export const isNight = ({ bed, wakeUp }: Night): boolean => !wakeUp.isBefore(bed);

const toUtc = (time: Dayjs) => time.startOf('minute').utc().format(APIDateTimeFormat);

/** What the service keeps of an entry. The missing half of a blood pressure counts as 0. */
export function toEntryData(
  type: string,
  figures: Partial<Record<Figure, string>>,
  { bed, wakeUp }: Night,
): Record<string, number | string> {
  switch (type) {
    case TYPE.restingHeartRate:
      return { restingHeartRate: Number(figures.restingHeartRate) };
    case TYPE.bloodPressure:
      return { systolic: Number(figures.systolic), diastolic: Number(figures.diastolic) };
    case TYPE.sleep:
      return { startTime: toUtc(bed), endTime: toUtc(wakeUp) };
    default:
      return {};
  }
}
