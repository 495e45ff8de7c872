/*
 * Lists the pictures that come from whole drawings instead of icons, together with the sizes and
 * formats they need. A helper turns a folder of drawings and a line of names into the file map of
 * a group, so a file and its drawing share one name. One app folder can stand in several groups
 * when its pictures differ in size or format, since those belong to the group. The last groups go
 * to the media folder of the local service, as JPEG or as a single PNG, while the others go to
 * folders of the app.
 */
import type { Group, Source } from '../model';

/** Each file from the drawing of the same name. */
function drawings(folder: string, names: string): Record<string, Source> {
  // For 'handPortions' and 'thumb fist cup palm' the first entry is thumb with the source
  // 'draw:handPortions/thumb'. Exactly one space must separate the names: a doubled, leading or
  // trailing space yields an empty name and a source that ends in a slash. Long lists are joined
  // from several strings, so each piece but the last has to end with a space, or two names run
  // together into one.
  return Object.fromEntries(names.split(' ').map((name) => [name, `draw:${folder}/${name}`]));
}

/**
 * Both bodies use this list, so the folders bodyMale and bodyFemale each need a drawing for all 14
 * names. The first is the outline itself and the other 13 are the overlays upon it. All are drawn
 * at 190 by 315, which keeps an overlay in its place over the outline.
 */
const BODY_SITES =
  'outline neck shoulders chest waist hips leftBicep rightBicep leftForearm rightForearm leftThigh rightThigh leftCalf rightCalf';

/** Our own elaborate drawings. The simple ones stand among the icons of their screens. */
export const drawn: Group[] = [
  {
    folder: 'app/assets/images/searchExercises',
    files: drawings(
      'gym',
      'agility-ladder sled balance-board bands superband battling-rope bench bosu cable d-ring dumbbell ez-bar foam-roller ' +
        'half-roller hurdle jump-rope kettlebell landmine mat ic_medicine_ball plate power-wheel pull-up-bar rope-handle ' +
        'sandbag slam-ball suspension swiss-ball',
    ),
  },
  // The overlays stand exactly over the outline.
  { folder: 'app/feature/bodyStats/ui/images/male', size: [190, 315], files: drawings('bodyMale', BODY_SITES) },
  { folder: 'app/feature/bodyStats/ui/images/female', size: [190, 315], files: drawings('bodyFemale', BODY_SITES) },
  {
    folder: 'app/feature/photos/ui/images/poses',
    size: [160, 280],
    files: drawings('poses', 'maleFront maleSide maleBack femaleFront femaleSide femaleBack'),
  },
  { folder: 'app/feature/photos/ui/images', size: [160, 280], files: drawings('poses', 'emptyMale emptyFemale') },
  {
    folder: 'app/feature/fms/ui/images',
    format: 'jpg',
    size: [640, 360],
    files: drawings(
      'movementScreen',
      'ds_640x360 hs_640x360 il_640x360 sm_640x360 sict_640x360 aslr_640x360 tspu_640x360 ect_640x360 rs_640x360 ' +
        'fct_640x360 fr_640x360 mcs_640x360',
    ),
  },
  { folder: 'app/feature/fms/ui/images', size: [320, 180], files: drawings('movementScreen', 'comingSoon') },
  {
    folder: 'app/feature/habits/ui/images/handPortions',
    size: [155, 103],
    files: drawings('handPortions', 'thumb fist cup palm'),
  },
  {
    folder: 'app/feature/connectApps/ui/images/banners',
    size: [343, 160],
    files: drawings('devices', 'fitbit withings facebook appleWatch'),
  },
  { folder: 'app/feature/connectApps/ui/images', size: [343, 160], files: drawings('scenes', 'diaryGuide') },
  {
    folder: 'app/feature/connectApps/ui/images/watchPages',
    size: [280, 240],
    files: drawings('devices', 'wearByDay chargeBeforeBed wearToSleep'),
  },
  { folder: 'app/feature/loginSequence/ui/images', size: [260, 516], files: drawings('phones', 'iphone') },
  { folder: 'app/feature/loginSequence/ui/images', size: [280, 240], files: drawings('phones', 'upgrade-screen') },
  { folder: 'app/feature/trainerVideos/ui/images', size: [250, 480], files: drawings('phones', 'phonepreviewCopy') },
  { folder: 'app/feature/trainerVideos/ui/images', size: [320, 428], files: drawings('phones', 'phonepreview') },
  { folder: 'app/feature/trainerVideos/ui/images', size: [236, 220], files: drawings('phones', 'imageWelcomeVideo') },
  { folder: 'app/feature/trainerVideos/ui/images', size: [164, 200], files: drawings('phones', 'whyTrain') },
  { folder: 'app/feature/exercises/ui/images', size: [98, 92], files: drawings('phones', 'addVideo') },
  { folder: 'app/feature/messenger/ui/images', size: [320, 180], files: drawings('phones', 'groupVideo') },

  // People and progress photos of the local service.
  {
    folder: 'service/media',
    format: 'jpg',
    size: 300,
    files: drawings(
      'portraits',
      'portrait-01 portrait-02 portrait-03 portrait-04 portrait-05 portrait-06 portrait-07 portrait-08 portrait-09 portrait-10',
    ),
  },
  {
    folder: 'service/media',
    format: 'jpg',
    size: [900, 1200],
    files: drawings(
      'progress',
      ['front', 'side', 'back'].flatMap((view) => [1, 2, 3, 4].map((month) => `progress-${view}-${month}`)).join(' '),
    ),
  },
  // The pictures that a branded business of the local service publishes.
  {
    folder: 'service/media',
    format: 'onePng',
    size: 840,
    // It stands on the dark splash.
    color: 'white',
    files: drawings('identity', 'brandedTallLogo'),
  },
  {
    folder: 'service/media',
    format: 'onePng',
    size: [600, 156],
    color: 'white',
    files: drawings('identity', 'brandedBarLogo'),
  },
  { folder: 'service/media', format: 'jpg', size: [645, 1398], files: drawings('identity', 'brandedSplash') },
];
