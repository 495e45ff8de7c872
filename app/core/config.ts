import { device } from '@/platform/device';
import { editionType } from '@/platform/edition';

// The app's own figures

export const APIVersion = 'v03';
/** A return from the background after more than this is a full refresh; a cached profile older than it is old. */
export const BackgroundTimeoutSeconds = 14400;
/** A return after more than this loads what may have changed. */
export const ShortBackgroundTimeoutSeconds = 10;
/** Milliseconds until a request is given up. */
export const RequestTimeout = 30_000;
/** Coming back after at least this counts as a new session. */
export const SessionTimeoutSeconds = 1800;
/** In thousands of bytes. */
export const messengerMaxAttachmentFileSize = 20_000;
/** In seconds. */
export const messengerMaxVideoDuration = 60;

// Settings of the build: EXPO_PUBLIC_… in its environment. The defaults serve the local service.

/** "DEV" lets developers choose the service that the app talks to. */
export const isDeveloperBuild = process.env.EXPO_PUBLIC_DEPLOY_TYPE === 'DEV';

/** Every address of the business's service is made of this label. */
export const InternalDomain = process.env.EXPO_PUBLIC_API_ENDPOINT ?? 'quellorand';
export const toDomainUrl = (label: string) => `${label}.com`;
export const InternalDomainUrl = toDomainUrl(InternalDomain);
/** The labels that a developer may choose from. */
export const endpoints: readonly string[] = (
  process.env.EXPO_PUBLIC_DEV_ENDPOINTS ?? 'quellorand,quellorand-staging,quellorand-dev'
).split(',');

/** The word before the access token. */
export const oAuthAcessTokenHeader = process.env.EXPO_PUBLIC_OAUTH_ACCESS_TOKEN_HEADER ?? 'Bearer';
export const oAuthClientID = process.env.EXPO_PUBLIC_OAUTH_CLIENT_ID ?? 'quellorand-app';
export const oAuthClientSecret = process.env.EXPO_PUBLIC_OAUTH_CLIENT_SECRET ?? 'development';
/** @public */
export const androidProjectID = process.env.EXPO_PUBLIC_ANDROID_PROJECT_ID ?? '';
export const qlAPIKey = process.env.EXPO_PUBLIC_QL_API_KEY ?? 'development';
/** @public */
export const youtubeKey = process.env.EXPO_PUBLIC_YOUTUBE_KEY ?? '';
/** Where clients buy plans by themselves, as the trainers' timeline calls it. */
export const clientStoreName = process.env.EXPO_PUBLIC_CLIENT_STORE_NAME ?? 'your online store';
/** @public */
export const whiteLabelAppType = editionType;

/** Name and password with which developers open the choice of the service. Nothing in any other build. */
const specialLogin = process.env.EXPO_PUBLIC_SPECIAL_LOGIN ?? 'KobFalWin';
export const specialLoginName = specialLogin;
export const specialLoginPassword = specialLogin;

/** The number of the update that the app's logic got since it was installed. */
export const otaVersion: string | null = process.env.EXPO_PUBLIC_OTA_VERSION ?? null;
const otaVersionText = otaVersion ? `.${otaVersion}` : '';
export const appVersion = `${device.appVersion}${otaVersionText}`;

/** A business whose members skip the choice of an app icon. */
export const bypassGroup: number | null = null;

// Other apps

/** Pages of the outside service on which trainers meet their clients by video. */
export const videoRoomsUrl = process.env.EXPO_PUBLIC_VIDEO_ROOMS ?? `https://rooms.${InternalDomainUrl}`;

export const customURI = { mfp: 'mfp://', fitbit: 'fitbit://' } as const;
export const androidCustomURI = { mfp: 'com.myfitnesspal.android', fitbit: 'com.fitbit.FitbitMobile' } as const;

const onPlayStore = (packageId: string) => `https://play.google.com/store/apps/details?id=${packageId}`;
export const androidDownloadLink = {
  mfp: onPlayStore(androidCustomURI.mfp),
  fitbit: onPlayStore(androidCustomURI.fitbit),
  skype: onPlayStore('com.skype.raider'),
};

const onAppStore = (id: number) => `https://apps.apple.com/app/id${id}`;
export const iOSDownloadLink = {
  mfp: onAppStore(341232718),
  fitbit: onAppStore(462638897),
  skype: onAppStore(304878510),
  skypeIpad: onAppStore(442012681),
  pillowApp: onAppStore(878691772),
  sleepWatchApp: onAppStore(1138066420),
};

/** @public Addresses that end the linking of a wearable. */
export const fitbitUrls = ['quellorand://'];

// Pages and videos of the business

/** The questions are left out of the menus while they have no page. */
export const fAQclientLink: string | null = null;
export const fAQtrainerLink: string | null = null;

const webPage = (path: string) => `https://${InternalDomainUrl}/${path}`;
export const tosLink = process.env.EXPO_PUBLIC_TOS_LINK ?? webPage('terms');
export const webinarLink = process.env.EXPO_PUBLIC_WEBINAR_LINK ?? webPage('webinar');
export const aboutMasterPrograms = process.env.EXPO_PUBLIC_MASTER_PROGRAMS_LINK ?? webPage('help/master-programs');
export const habitHelpLink = process.env.EXPO_PUBLIC_HABIT_HELP_LINK ?? webPage('help/habits');
export const withingsBuyLink = process.env.EXPO_PUBLIC_WITHINGS_BUY_LINK ?? webPage('shop/scales');
export const fitbitBuyLink = process.env.EXPO_PUBLIC_FITBIT_BUY_LINK ?? webPage('shop/wearables');
export const userVoiceReminderUrl = {
  trainerUrl: process.env.EXPO_PUBLIC_TRAINER_VOTE_LINK ?? webPage('vote/trainers'),
  clientUrl: process.env.EXPO_PUBLIC_CLIENT_VOTE_LINK ?? webPage('vote/clients'),
};

/** Of the partner whose members sign in with an account of its own. */
export const partnerLinks = {
  /** The partner's app signs its members in here. */
  app: process.env.EXPO_PUBLIC_PARTNER_APP_LINK ?? 'olvendar://open?action=quellorandSignIn',
  iosStore: process.env.EXPO_PUBLIC_PARTNER_IOS_STORE ?? webPage('partner/ios'),
  androidStore: process.env.EXPO_PUBLIC_PARTNER_ANDROID_STORE ?? webPage('partner/android'),
  forgotPassword: process.env.EXPO_PUBLIC_PARTNER_PASSWORD_LINK ?? webPage('partner/password'),
};

/** The local service has one sample for all. */
const SAMPLE_VIDEO = '/service/media/squat.mp4';
/** Upright, as the phone in which the set-up shows it. */
const SAMPLE_GUIDE = '/service/media/greeting.mp4';
export const groupMessageVideo = process.env.EXPO_PUBLIC_GROUP_MESSAGE_VIDEO ?? SAMPLE_VIDEO;
export const mfpDiaryShareVideo = process.env.EXPO_PUBLIC_DIARY_SHARE_VIDEO ?? SAMPLE_VIDEO;
export const videoGuide = {
  client: process.env.EXPO_PUBLIC_CLIENT_GUIDE_VIDEO ?? SAMPLE_GUIDE,
  trainer: process.env.EXPO_PUBLIC_TRAINER_GUIDE_VIDEO ?? SAMPLE_GUIDE,
  admin: process.env.EXPO_PUBLIC_ADMIN_GUIDE_VIDEO ?? SAMPLE_GUIDE,
};

/**
 * Lessons about the built-in habits, "type:number:signature" each, with commas between them. On their host a video is
 * known by its number, and the signature grants access to it.
 */
export const lessonVideos: string = process.env.EXPO_PUBLIC_LESSON_VIDEOS ?? '';
export const lessonVideoHost: string =
  process.env.EXPO_PUBLIC_LESSON_VIDEO_HOST ?? `https://lessons.${InternalDomainUrl}`;
/** Their still pictures stand with the service's own. */
export const lessonPictures: string = process.env.EXPO_PUBLIC_LESSON_PICTURES ?? `https://videos.${InternalDomainUrl}`;
export const sampleLesson = { hls: '/service/media/lesson.mp4', picture: '/service/media/lesson.png' };

/** How tests of movement are done, as JSON: by the key of the test the signed addresses `mobile`, `hd` and `fhd`. */
export const movementVideos: string = process.env.EXPO_PUBLIC_MOVEMENT_VIDEOS ?? '{}';
export const sampleVideo = SAMPLE_VIDEO;
