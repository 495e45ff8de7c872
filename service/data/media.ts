import type { Data } from './';
import type { Account } from './accounts';
import { BRANDING } from './businesses';
import { createDocument } from './document';
import { MEDIA_PATH, sample, type StoredFile } from './files';
import { talkTime } from './messages';
import { PRODUCTS } from './office';

/** Portraits, branding, videos, documents, and messages that carry more than text. */
export function seedMedia(data: Data, client: Account, trainer: Account) {
  const { files, accounts, businesses, mealPlans, messages } = data;
  for (const [index, { profile, settings }] of accounts.entries()) {
    // One in five never chose a picture.
    const portrait = settings.hasMobileSetup && index % 5 !== 4 ? sample('portrait', index) : null;
    Object.assign(profile, { profileIconUrl: portrait, profileIconVersion: portrait ? 1 : 0 });
  }

  const still = sample('squat.png');
  const add = (file: Pick<StoredFile, 'attachType' | 'attachTo' | 'contentType' | 'content'> & Partial<StoredFile>) =>
    files.add({ userID: trainer.id, ...file });
  const picture = { contentType: 'image/png', attachType: 'branding', attachTo: 2 };
  add({ ...picture, id: BRANDING.tallLogo, content: sample('brandedTallLogo') ?? still });
  add({ ...picture, id: BRANDING.splashScreen, content: sample('brandedSplash') ?? still });

  const video = (name: string) => ({ contentType: 'video/mp4', content: sample(name) ?? `${MEDIA_PATH}squat.mp4` });
  const [business, branded] = businesses;
  if (branded) Object.assign(branded.settings, { hasLogo: true, logoUrl: sample('brandedBarLogo') });
  if (business)
    business.settings.welcomeVideo = files.videoOf(
      add({ ...video('greeting.mp4'), attachType: 'welcomeVideo', attachTo: 1 }),
    );
  trainer.profile.coverVideo = files.videoOf(
    add({ ...video('lesson.mp4'), attachType: 'profileVideo', attachTo: trainer.id }),
  );

  const pdf = { contentType: 'application/pdf', attachTo: client.id };
  const plan = add({
    ...pdf,
    attachType: 'mealPlan',
    fileName: 'meal-plan.pdf',
    content: createDocument([
      'Meal plan',
      'Breakfast: porridge, yoghurt, berries',
      'Lunch: lentil salad, bread',
      'Dinner: salmon, potatoes, greens',
    ]),
  });
  mealPlans.set(client.id, {
    mealPlanID: data.newID(),
    mealPlanName: 'Steady Energy',
    caloricGoal: 2000,
    type: 'QDZ',
    version: '3',
    attachment: { attachmentID: plan.id },
  });
  add({
    ...pdf,
    attachType: 'userAttachment',
    fileName: 'Training agreement',
    content: createDocument(['Training agreement', `${client.profile.firstName} ${client.profile.lastName}`]),
  });
  add({
    attachType: 'userAttachment',
    attachTo: client.id,
    fileName: 'Shoe wear',
    contentType: 'image/png',
    content: still,
  });

  const thread = messages.mainThread([client.id, trainer.id]);
  if (!thread) return;
  const { threadID } = thread;
  const attach = (file: StoredFile, image?: { width: number; height: number }) => ({
    type: 'image',
    attachment: {
      id: file.id,
      contentType: file.contentType,
      fileName: file.fileName,
      fileToken: String(file.id),
      metaData: image ? { image } : {},
    },
  });
  const attachment = { attachType: 'messageAttachment', attachTo: threadID };
  const photo = add({ ...attachment, contentType: 'image/png', fileName: 'squat.png', content: still });
  const clip = add({ ...attachment, ...video('squat.mp4'), fileName: 'squat.mp4', thumbnailID: photo.id });
  const guide = add({
    ...attachment,
    contentType: 'application/pdf',
    fileName: 'Race week.pdf',
    content: createDocument(['Race week']),
  });
  const size = { width: 1280, height: 720 };
  const planDetail = PRODUCTS.find(({ name }) => name === 'Race Preparation');
  const more: [Account, string, object][] = [
    [client, 'My knees still travel inwards a little.', attach(photo, size)],
    [trainer, 'Look at the second repetition, that is the one to copy.', attach(clip, size)],
    [trainer, '', attach(guide)],
    [
      trainer,
      'A good read on sleep: https://harbourstrength.example.com/sleep',
      {
        linkInfo: {
          url: 'https://harbourstrength.example.com/sleep',
          title: 'Sleep is training',
          description: 'Five small habits for longer nights.',
          imageUrl: still,
          imageWidth: 1280,
          imageHeight: 720,
        },
      },
    ],
    [
      trainer,
      'This would fit your half marathon.',
      {
        productInfo: {
          couponID: null,
          planID: planDetail?.planID,
          detail: { planDetail: { ...planDetail, imageID: null } },
        },
      },
    ],
    [client, 'Finished the long run.', { source: 'activity', autoPostInfo: { personalBest: true } }],
    [client, 'Heavier than last week, but clean.', { type: 'rpe', rpe: 7 }],
    [trainer, 'Strong week! How are the legs?', {}],
    [client, 'Tired, but happy.', {}],
    // The client has not read these yet.
    [trainer, 'Then enjoy the evening off.', {}],
    [trainer, 'See you on Saturday at nine, at the crane?', {}],
  ];
  for (const [index, [sender, body, content]] of more.entries()) {
    const sentTime = talkTime(data.clock, more.length - 1 - index, 30);
    messages.addMessage({ threadID, senderID: sender.id, body, sentTime, ...content });
  }
}
