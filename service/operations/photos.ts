import { FileAnswer, type Call, type Operations } from '../call';
import { POSES, type Photo } from '../data/photos';
import { day, number, numbers, Refusal } from '../fields';

const photoRow = ({ data }: Call, { id, date, pose }: Photo) => ({
  id,
  date,
  pose,
  numberOfComments: data.community.countComments(id),
});

/** Newest day first; of a day front, side, back. */
const photosOf = ({ data }: Call, userID: number) =>
  data.photos.photos.rows
    .filter((photo) => photo.userID === userID)
    .sort((a, b) => b.date.localeCompare(a.date) || POSES.indexOf(a.pose) - POSES.indexOf(b.pose));

const daysOf = (photos: Photo[]) => [...new Set(photos.map(({ date }) => date))];

/** One record a day, with the id of each pose. */
const dayRows = (photos: Photo[]) =>
  daysOf(photos).map((date) => {
    const idOf = (pose: string) => photos.find((photo) => photo.date === date && photo.pose === pose)?.id ?? 0;
    return { date, front: idOf('front'), side: idOf('side'), back: idOf('back') };
  });

/** Codes that uploads send. */
const POSE_CODES: Record<number, Photo['pose']> = { 0: 'front', 10: 'side', 20: 'back' };

export const photosOperations: Operations = {
  /** Pages of days: so many from the newest, a window, or so many before or after a day. */
  'photos/getList': (call) => {
    const { body } = call;
    const photos = photosOf(call, number(body, 'userID'));
    const days = daysOf(photos);
    const startDate = day(body, 'startDate', null);
    const endDate = day(body, 'endDate', null);
    let wanted: string[];
    if (startDate !== null && endDate !== null) wanted = days.filter((date) => date >= startDate && date <= endDate);
    else if (startDate !== null) {
      const next = number(body, 'next', 0);
      wanted =
        next > 0
          ? days.filter((date) => date > startDate).slice(-next)
          : days.filter((date) => date < startDate).slice(0, number(body, 'previous'));
    } else {
      const start = number(body, 'startDay', 0);
      wanted = days.slice(start, start + number(body, 'count', days.length));
    }
    return { photos: photos.filter(({ date }) => wanted.includes(date)).map((photo) => photoRow(call, photo)) };
  },
  'photos/getPhotoListByDate': (call) => {
    const { data, body } = call;
    const photoID = number(body, 'photoID', null);
    const photo = photoID === null ? null : data.photos.photos.get(photoID);
    const [startDate, endDate] = photo ? [photo.date, photo.date] : [day(body, 'startDate'), day(body, 'endDate')];
    const photos = photosOf(call, photo?.userID ?? number(body, 'userid'));
    return { photos: dayRows(photos.filter(({ date }) => date >= startDate && date <= endDate)) };
  },
  'photos/getThumbnailsByDate': (call) => {
    const photos = photosOf(call, number(call.body, 'userid'));
    return { data: dayRows(photos.filter(({ date }) => date === day(call.body, 'date'))) };
  },
  'photos/getById': ({ data, body }) => new FileAnswer(data.photos.photos.get(number(body, 'photoid')).content),
  'photos/delete': ({ data, body }) => {
    for (const id of numbers(body, 'photoid')) data.photos.photos.remove(id);
  },
  /** The whole set of the photo's day moves, and takes the place of what stood there. */
  'photos/move': (call) => {
    const { photos } = call.data.photos;
    const first = photos.get(number(call.body, 'firstPhotoID'));
    const date = day(call.body, 'date');
    const own = photosOf(call, first.userID);
    const set = own.filter((photo) => photo.date === first.date);
    for (const photo of own)
      if (photo.date === date && set.some(({ pose }) => pose === photo.pose)) photos.remove(photo.id);
    for (const photo of set) photo.date = date;
  },
  'photos/upload': (call) => {
    const { data, body, files } = call;
    const { photos, reminders } = data.photos;
    const userID = number(body, 'userID');
    const date = day(body, 'date');
    const pose = POSE_CODES[number(body, 'pose')];
    const content = files[0]?.content;
    if (!pose || !content?.length) throw new Refusal(400, 'A photo needs a pose and its file');
    for (const photo of photosOf(call, userID)) if (photo.date === date && photo.pose === pose) photos.remove(photo.id);
    const done = reminders.rows.filter((reminder) => reminder.userID === userID && reminder.date === date);
    for (const { id } of done) reminders.remove(id);
    return { id: photos.add({ userID, date, pose, content }).id };
  },

  'reminder/getByDate': ({ data, body }) => ({
    reminders: data.photos.reminders.rows.filter(
      ({ userID, date }) => userID === number(body, 'userid') && date === day(body, 'date'),
    ),
  }),
  'reminder/add': ({ data, body }) => {
    const type = typeof body.type === 'string' ? body.type : 'reminderPhoto';
    return { id: data.photos.reminders.add({ userID: number(body, 'userid'), date: day(body, 'date'), type }).id };
  },
  'reminder/set': ({ data, body }) => {
    data.photos.reminders.get(number(body, 'id')).date = day(body, 'date');
  },
  'reminder/delete': ({ data, body }) => data.photos.reminders.remove(number(body, 'id')),
};
