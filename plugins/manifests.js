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
    // Prevents other apps from putting a page of their own into this app's task.
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.$['android:taskAffinity'] = '';

    // From Android 11 on, a copy of a photo can be saved without this permission.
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

/** The library for push messages in the background asks for more modes than they need. */
const withIos = (config) =>
  withInfoPlist(config, (project) => {
    project.modResults.UIBackgroundModes = ['remote-notification'];
    return project;
  });

/** Changes in the two manifests for which there is no setting. They are applied last. */
module.exports = (config) => withIos(withAndroid(config));
