const {
  AndroidConfig,
  WarningAggregator,
  withAndroidManifest,
  withInfoPlist,
} = require('expo/config-plugins');

const storage = 'android.permission.WRITE_EXTERNAL_STORAGE';

const withAndroid = (config) =>
  withAndroidManifest(config, (project) => {
    if (!project.android?.googleServicesFile) {
      WarningAggregator.addWarningAndroid(
        'googleServicesFile',
        'GOOGLE_SERVICES_FILE is not set: this Android app gets no push messages.',
      );
    }

    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    // No other app can lay a page of its own over this one's task.
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.$['android:taskAffinity'] = '';

    // From Android 11 on, a copy of a photo is kept without it.
    const others = (manifest['uses-permission'] ?? []).filter(
      ({ $ }) => $['android:name'] !== storage,
    );
    const upToAndroid10 = {
      'android:name': storage,
      'android:maxSdkVersion': '29',
      'tools:replace': 'android:maxSdkVersion',
    };
    manifest['uses-permission'] = [...others, { $: upToAndroid10 }];
    return project;
  });

/** The library for push messages in the background asks for more than they need. */
const withIos = (config) =>
  withInfoPlist(config, (project) => {
    project.modResults.UIBackgroundModes = ['remote-notification'];
    return project;
  });

/** What the two manifests need beyond the settings that there are for them; it has the last word there. */
module.exports = (config) => withIos(withAndroid(config));
