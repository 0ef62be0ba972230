import type { ExpoConfig } from 'expo/config';

import permissionTexts from './src/i18n/permissions.json';

const buildNumber = process.env.BUILD_NUMBER;
const facebookId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID;

const config: ExpoConfig = {
  name: 'TARVO KESTREL',
  slug: 'tarvo-kestrel',
  version: '1.0.0',
  scheme: [
    'kestreltarvo',
    // Where Google and Facebook lead back to.
    'my.tarvo.kestrel',
    ...(facebookId ? [`fb${facebookId}`] : []),
  ],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  // English as well: an iPhone takes the first of its user's languages that has an entry here.
  locales: Object.fromEntries(
    Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }]),
  ),
  ios: {
    bundleIdentifier: 'my.tarvo.kestrel',
    buildNumber,
    appleTeamId: process.env.APPLE_TEAM_ID,
    supportsTablet: false,
    usesAppleSignIn: true,
    // All that is encrypted is what goes through https.
    config: { usesNonExemptEncryption: false },
    infoPlist: { ...permissionTexts.en, CFBundleAllowMixedLocalizations: true },
  },
  android: {
    package: 'my.tarvo.kestrel',
    versionCode: buildNumber ? Number(buildNumber) : undefined,
    // Push messages need the file that the push service gives out for the app.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    permissions: ['android.permission.MODIFY_AUDIO_SETTINGS'],
    blockedPermissions: [
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_AUDIO',
      'android.permission.WRITE_CONTACTS',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#12161F' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    './plugins/releaseSigning',
    './plugins/manifests',
    'expo-apple-authentication',
    'expo-system-ui',
    // The logo in the size and place in which the app itself begins with it.
    [
      'expo-splash-screen',
      { image: './assets/icon-foreground.png', imageWidth: 82, backgroundColor: '#142335' },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-notifications',
      {
        icon: './assets/notification-icon.png',
        color: '#2356D5',
        // The messages that the phone shows by itself, while the app is in the background.
        defaultChannel: 'messages',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    'expo-image-picker',
    'expo-camera',
    'expo-contacts',
  ],
  experiments: { reactCompiler: true },
};

export default config;
