import type { ExpoConfig } from 'expo/config';

const camera =
  'This app uses your camera for your profile picture, to scan a SIM card, and to confirm who you are.';
const microphone = 'This app uses your microphone while a short video confirms who you are.';

const config: ExpoConfig = {
  name: 'TARVO KESTREL',
  slug: 'tarvo-kestrel',
  version: '1.0.0',
  // The second one is where Google leads back to.
  scheme: ['kestreltarvo', 'my.tarvo.kestrel'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: 'my.tarvo.kestrel',
    supportsTablet: false,
    usesAppleSignIn: true,
    infoPlist: {
      NSPhotoLibraryAddUsageDescription:
        'This app would like to keep a copy of a receipt that you photograph.',
    },
  },
  android: {
    package: 'my.tarvo.kestrel',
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
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#12161F' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    './plugins/releaseSigning',
    'expo-apple-authentication',
    'expo-secure-store',
    [
      'expo-notifications',
      {
        icon: './assets/notification-icon.png',
        color: '#2356D5',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: camera,
        photosPermission:
          'This app would like to view your photos for your profile picture and for documents that you send.',
        microphonePermission: microphone,
      },
    ],
    ['expo-camera', { cameraPermission: camera, microphonePermission: microphone }],
    [
      'expo-contacts',
      { contactsPermission: 'This app would like to view your contacts to let you pick a number.' },
    ],
  ],
  experiments: { reactCompiler: true },
};

export default config;
