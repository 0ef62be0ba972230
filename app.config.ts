import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'TARVO KESTREL',
  slug: 'tarvo-kestrel',
  version: '1.0.0',
  // The second one is where Google leads back to.
  scheme: ['kestreltarvo', 'my.tarvo.kestrel'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ios: { bundleIdentifier: 'my.tarvo.kestrel', supportsTablet: false, usesAppleSignIn: true },
  android: {
    package: 'my.tarvo.kestrel',
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#12161F' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: ['expo-apple-authentication', 'expo-secure-store'],
  experiments: { reactCompiler: true },
};

export default config;
