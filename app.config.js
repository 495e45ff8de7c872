const { copyFileSync, mkdirSync, readdirSync } = require('node:fs');
const path = require('node:path');
const {
  IOSConfig,
  withAndroidManifest,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withXcodeProject,
} = require('expo/config-plugins');

// Settings of the build, from its environment. What the app's own code reads begins with EXPO_PUBLIC_ and stands in
// app/core/config.ts.

/** NORMAL, or a business's own app: QRVA_NORMAL, QRVA_ENTERPRISE, QRVA_BLACK. */
const edition = process.env.EXPO_PUBLIC_WHITELABEL_APP_TYPE ?? 'NORMAL';
const isOwnApp = ['QRVA_NORMAL', 'QRVA_ENTERPRISE', 'QRVA_BLACK'].includes(edition);
const name = process.env.APP_NAME ?? 'Quellorand';
const id = process.env.APP_ID ?? 'com.quellorand.app';
/** A business's own app brings a folder with pictures of the same names. */
const pictures = process.env.APP_PICTURES ?? './app/assets/images/identity';

/** Under which the business has registered its app with the social network: logins lead back by a link of this name. */
const facebookAppId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID;

/** A folder with the icons that businesses have for the standard app, each "ID.png" after its business. */
const businessIcons = process.env.APP_ICONS;

const INK = '#12252D';
const launchGround = isOwnApp ? INK : '#FFFFFF';

const USE_CAMERA = `${name} uses the camera for progress photos, profile pictures, photos and videos in messages, and video calls.`;
const USE_MICROPHONE = `${name} uses the microphone for the sound of your videos and for video calls.`;
const USE_PHOTOS = `${name} opens your photos so that you can choose pictures and videos to add or send.`;
const SAVE_PHOTOS = `${name} saves pictures and videos that you download to your photos.`;
const USE_CONTACTS = `${name} opens your contacts so that you can add one of them as a client.`;
const READ_HEALTH = `${name} reads steps, sleep, heart rate, body measures and workouts to show them to you and your trainer.`;
const WRITE_HEALTH = `${name} adds the workouts that you track to your health data.`;

/** The partner's app, in which its members sign in. */
const partnerApp = (process.env.EXPO_PUBLIC_PARTNER_APP_LINK ?? 'olvendar:').split(':')[0];
/** Apps that the app asks for and opens: by address, and on Android also by name. */
const OTHER_APPS = [
  ...'tel sms mailto geo maps skype mfp fitbit sleepwatch fb fb-messenger twitter instagram whatsapp'.split(' '),
  partnerApp,
];
const OTHER_ANDROID_APPS = ['com.myfitnesspal.android', 'com.fitbit.FitbitMobile'];

const withOtherApps = (config) =>
  withAndroidManifest(config, ({ modResults, ...rest }) => {
    modResults.manifest.queries.push({
      package: OTHER_ANDROID_APPS.map((name) => ({ $: { 'android:name': name } })),
      intent: OTHER_APPS.map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    });
    return { modResults, ...rest };
  });

/** Android ends apps in the background, and begins them anew with what had first started them: that was dealt with. */
const FORGET_FIRST = `val isOld = savedInstanceState != null ||
      (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isOld) intent = android.content.Intent()
    `;
const KEEP_NEWEST = `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** The link or notification that opens an app which Android had ended comes while the app is loading. */
const withAndroidStart = (config) =>
  withMainActivity(
    withGradleProperties(config, (project) => {
      // As long as loading waits for the package of updates, notifications are lost.
      project.modResults.push({ type: 'property', key: 'EX_UPDATES_ANDROID_DELAY_LOAD_APP', value: 'false' });
      return project;
    }),
    (project) => {
      project.modResults.contents = project.modResults.contents
        .replace('super.onCreate(', (call) => FORGET_FIRST + call)
        .replace('ReactActivity() {', (start) => start + KEEP_NEWEST);
      return project;
    },
  );

/** What the manifests of packages would have otherwise. */
const withOwnWay = (config) =>
  withAndroidManifest(config, ({ modResults, ...rest }) => {
    const [application] = modResults.manifest.application;
    // The sound encoder of the video compressor wants backups, which ends the build unless the app insists.
    application.$['tools:replace'] = 'android:allowBackup';
    // Two packages hand out files under one name, and Android hears only the first. The cropper would need its own only to
    // take photos, which the app does by itself.
    const name = 'com.reactnative.ivpusic.imagepicker.IvpusicImagePickerFileProvider';
    (application.provider ??= []).push({ $: { 'android:name': name, 'tools:node': 'remove' } });
    return { modResults, ...rest };
  });

const inFolder = (folder, files) => files.map((file) => path.join(folder, file));

/** The app only names these: each business brings its own. */
const OWN_PICTURES = isOwnApp
  ? inFolder(pictures, ['qrva_splash.png', 'qrva_tall_logo.png', 'qrva_mobile_top_bar.png'])
  : [];
/** The service names them in its notifications. Android has sounds of its own, one for each channel. */
const IOS_SOUNDS = inFolder('app/assets/sounds', ['newMessage.wav', 'newNotification.mp3']);

function copy(files, from, to) {
  mkdirSync(to, { recursive: true });
  for (const file of files) copyFileSync(path.resolve(from, file), path.join(to, path.basename(file)));
}

/** The choice of an icon draws each of them, so they are pictures of the app as well. */
const ICONS = businessIcons
  ? [path.join(pictures, 'AppIcon.png'), ...inFolder(businessIcons, readdirSync(businessIcons))]
  : [];
const alternateIcons = Object.fromEntries(
  ICONS.slice(1)
    .map((file) => path.basename(file, '.png'))
    .map((name) => [name, { CFBundleIconFiles: [name] }]),
);

const withAndroidFiles = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      copy(OWN_PICTURES, projectRoot, path.join(platformProjectRoot, 'app/src/main/res/drawable-nodpi'));
      return project;
    },
  ]);

const withIosFiles = (config) =>
  withXcodeProject(config, (project) => {
    const { projectRoot, platformProjectRoot, projectName } = project.modRequest;
    const files = [...OWN_PICTURES, ...ICONS, ...IOS_SOUNDS];
    copy(files, projectRoot, path.join(platformProjectRoot, projectName));
    for (const file of files)
      IOSConfig.XcodeUtils.addResourceFileToGroup({
        filepath: path.join(projectName, path.basename(file)),
        groupName: projectName,
        project: project.modResults,
        isBuildFile: true,
      });
    return project;
  });

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name,
  slug: 'quellorand',
  scheme: facebookAppId ? ['quellorand', `fb${facebookAppId}`] : 'quellorand',
  version: '1.0.0',
  orientation: 'portrait',
  platforms: ['ios', 'android', 'web'],
  icon: `${pictures}/AppIcon.png`,
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single', favicon: `${pictures}/favicon.png` },
  ios: {
    bundleIdentifier: id,
    supportsTablet: true,
    config: { usesNonExemptEncryption: false },
    entitlements: {
      // What the app shares with its own extensions.
      'com.apple.security.application-groups': [`group.${id}`],
      'com.apple.developer.healthkit': true,
      'com.apple.developer.healthkit.background-delivery': true,
    },
    // Only then may a screen decide how the phone is held, on tablets too.
    requireFullScreen: true,
    infoPlist: {
      // Workout videos lie on their side.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationLandscapeLeft',
        'UIInterfaceOrientationLandscapeRight',
      ],
      LSApplicationQueriesSchemes: OTHER_APPS,
      ...(businessIcons && {
        CFBundleIcons: { CFBundleAlternateIcons: alternateIcons },
        // Tablets look only here.
        'CFBundleIcons~ipad': { CFBundleAlternateIcons: alternateIcons },
      }),
      NSHealthShareUsageDescription: READ_HEALTH,
      NSHealthUpdateUsageDescription: WRITE_HEALTH,
    },
  },
  android: {
    package: id,
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // The stored state holds tokens and messages; it stays on the phone.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: `${pictures}/adaptiveForeground.png`, backgroundColor: INK },
    // Without it, timers and reminders come minutes late.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM'],
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_CONTACTS',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
  },
  plugins: [
    withOtherApps,
    withAndroidStart,
    withOwnWay,
    withAndroidFiles,
    withIosFiles,
    [
      'expo-splash-screen',
      {
        backgroundColor: launchGround,
        ios: {
          image: `${pictures}/${isOwnApp ? 'qrva_splash' : 'splash'}.png`,
          resizeMode: 'cover',
          enableFullScreenImage_legacy: true,
        },
        // Android shows an icon, never a whole page.
        android: { image: `${pictures}/${isOwnApp ? 'adaptiveForeground' : 'AppIcon'}.png`, imageWidth: 120 },
      },
    ],
    // Videos turn the phone's picture; everything else stays upright.
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    [
      'expo-camera',
      { cameraPermission: USE_CAMERA, microphonePermission: USE_MICROPHONE, barcodeScannerEnabled: false },
    ],
    ['expo-audio', { microphonePermission: false, recordAudioAndroid: false, enableBackgroundPlayback: false }],
    ['react-native-twilio-video-webrtc', { cameraPermission: USE_CAMERA, microphonePermission: USE_MICROPHONE }],
    ['expo-video', { supportsBackgroundPlayback: true, supportsPictureInPicture: false }],
    [
      'expo-image-picker',
      { photosPermission: USE_PHOTOS, cameraPermission: USE_CAMERA, microphonePermission: USE_MICROPHONE },
    ],
    // Saving needs no access to the photos and videos that are there; to choose one, people use the phone's own picker.
    [
      'expo-media-library',
      { photosPermission: USE_PHOTOS, savePhotosPermission: SAVE_PHOTOS, granularPermissions: [] },
    ],
    ['expo-contacts', { contactsPermission: USE_CONTACTS }],
    [
      'expo-notifications',
      {
        icon: `${pictures}/notificationIcon.png`,
        color: '#007090',
        sounds: ['./app/assets/sounds/timer.wav'],
      },
    ],
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY }],
    ['expo-secure-store', { faceIDPermission: false }],
    // Android names only the viewers that the app says it looks for.
    ['react-native-file-viewer-turbo', { mimeTypes: ['*/*'] }],
  ],
};
