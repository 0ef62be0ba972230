const { withAppBuildGradle } = require('expo/config-plugins');

const fromEnvironment = `        release {
            if (System.getenv('ANDROID_KEYSTORE')) {
                storeFile file(System.getenv('ANDROID_KEYSTORE'))
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }
`;
/**
 * Gradle knows only the source files of the app's bundle. After a change of addresses alone it would take
 * the old bundle again.
 */
const alwaysBundle = `
tasks.configureEach {
    if (name.startsWith('createBundle')) outputs.upToDateWhen { false }
}
`;
const chosen = "signingConfig System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release : null";

/**
 * Signs an Android release with the key from the environment. Without a key the release stays unsigned,
 * because the template's key is public. Each release bundles the app anew.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (project) => {
    const { contents } = project.modResults;
    // The project was generated earlier and has this change already.
    if (contents.includes('ANDROID_KEYSTORE')) return project;
    const release = contents.lastIndexOf('signingConfig signingConfigs.debug');
    if (release < 0) throw new Error('The template of the Android project signs in another way.');
    project.modResults.contents =
      (
        contents.slice(0, release) +
        contents.slice(release).replace('signingConfig signingConfigs.debug', chosen)
      ).replace('signingConfigs {\n', `signingConfigs {\n${fromEnvironment}`) + alwaysBundle;
    return project;
  });
