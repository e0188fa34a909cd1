const { withAppBuildGradle } = require('expo/config-plugins');

const names = [
  'ANDROID_KEYSTORE_FILE',
  'ANDROID_KEYSTORE_PASSWORD',
  'ANDROID_KEY_ALIAS',
  'ANDROID_KEY_PASSWORD',
];

// Gradle reads them itself, so that no secret gets into the generated project. Without them it still opens the project
// and builds it for tests, and refuses to sign a release.
const [file, storePassword, alias, keyPassword] = names.map(name => `System.getenv('${name}')`);
const releaseKey = `
        release {
            if (${file}) {
                storeFile file(${file})
                storePassword ${storePassword}
                keyAlias ${alias}
                keyPassword ${keyPassword}
            }
        }`;

function replaceOnce(text, from, to) {
  const parts = text.split(from);
  if (parts.length !== 2) throw new Error(`The generated build.gradle has changed: ${from}`);
  return parts.join(to);
}

/** Signs the Android release with the key that the environment names; a build for nobody keeps the debug key. */
module.exports = (config, { isReal }) =>
  withAppBuildGradle(config, gradle => {
    const missing = names.filter(name => !process.env[name]);
    if (missing.length && isReal) {
      throw new Error(`An Android build for parents needs these settings: ${missing.join(', ')}`);
    }
    const file = gradle.modResults;
    if (missing.length || file.contents.includes(releaseKey)) return gradle;
    file.contents = replaceOnce(file.contents, 'signingConfigs {', `signingConfigs {${releaseKey}`);
    const [before, release] = file.contents.split(/(?<=buildTypes \{[^]*?release \{)/);
    file.contents =
      before +
      replaceOnce(release, 'signingConfig signingConfigs.debug', 'signingConfig signingConfigs.release');
    return gradle;
  });
