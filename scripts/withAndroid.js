const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withGradleProperties,
} = require('expo/config-plugins');

const { updateAndroidBuildProperty } = AndroidConfig.BuildProperties;

const properties = {
  // Android gives device storage 6 MB. Once that is full, the store and the chosen child are lost without a word.
  AsyncStorage_db_size_in_MB: '50',
  // A release of this many modules runs out of the 2 GB that a new project has.
  'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
};

// Android ends a screen for each of these, and what was typed with it, unless the screen says that it can live on.
const LIVED_THROUGH = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection', 'navigation'];

// `allowBackup` doesn't keep a new phone from copying the old one's data, among them those of the children.
const domains = ['root', 'file', 'database', 'sharedpref', 'external'];
const nothingOf = kind =>
  `  <${kind}>\n${domains.map(domain => `    <exclude domain="${domain}" path="." />\n`).join('')}  </${kind}>\n`;
const rules = `<data-extraction-rules>\n${nothingOf('cloud-backup')}${nothingOf('device-transfer')}</data-extraction-rules>\n`;

const withProperties = config =>
  withGradleProperties(config, gradle => {
    for (const [name, value] of Object.entries(properties)) {
      updateAndroidBuildProperty(gradle.modResults, name, value);
    }
    return gradle;
  });

const withManifest = config =>
  withAndroidManifest(config, manifest => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults).$;
    application['android:dataExtractionRules'] = '@xml/data_extraction_rules';
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults).$;
    const known = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...known, ...LIVED_THROUGH])].join('|');
    return manifest;
  });

const withRules = config =>
  withDangerousMod(config, [
    'android',
    ({ modRequest, ...rest }) => {
      const folder = path.join(modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(path.join(folder, 'data_extraction_rules.xml'), rules);
      return { modRequest, ...rest };
    },
  ]);

// From Android 15 on, a text view makes room for what juts out of its letters. React Native measures without it, so a
// text that just fits would lose its last word.
const withWholeTexts = config =>
  withAndroidStyles(config, styles => {
    styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return styles;
  });

module.exports = config => withWholeTexts(withRules(withManifest(withProperties(config))));
