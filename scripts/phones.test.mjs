// Generates the projects that a phone's build starts from, and reads them as the stores and the phones will.
import assert from 'node:assert/strict';
import { Buffer } from 'node:buffer';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import os from 'node:os';
import path from 'node:path';
import { describe, test } from 'node:test';
import { expoEnv, root, run } from './lib.mjs';

const require = createRequire(import.meta.url);
const { PNG } = require('pngjs');
const { default: plist } = require('@expo/plist');

/**
 * Each copy is noted here for removal at the end. An exit handler cannot wait for promises, hence
 * rmSync, which takes away a copy's link to node_modules and not the packages behind it.
 */
const folders = [];
process.on('exit', () => folders.forEach(folder => rmSync(folder, { recursive: true, force: true })));

/** Prebuild writes its projects beside the app's settings, so it runs in a copy. */
function copy() {
  const folder = mkdtempSync(path.join(os.tmpdir(), 'phones-'));
  folders.push(folder);
  for (const part of ['app.config.ts', 'brands.ts', 'package.json', 'scripts', 'assets']) {
    cpSync(path.join(root, part), path.join(folder, part), { recursive: true });
  }
  symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'));
  return folder;
}

/**
 * A failed prebuild is an answer of {ok: false, output}, not an exception, so each caller has to
 * look at ok. The caller's env is spread last and wins over the settings here.
 */
const prebuild = (cwd, platform, env) =>
  run(path.join(root, 'node_modules/.bin/expo'), ['prebuild', '--no-install', '-p', platform], {
    cwd,
    quiet: true,
    env: { ...expoEnv, CI: '1', ...env },
  });

const reader = folder => file => readFileSync(path.join(folder, file), 'utf8');
/**
 * Gives the raw text of each such tag up to its ">", or an empty list. The whitespace asked for
 * after the name keeps "activity" from also finding "activity-alias".
 */
const attributes = (xml, tag) =>
  [...xml.matchAll(new RegExp(`<${tag}\\s([^>]*)`, 'g'))].map(([, all]) => all);

/** What a release asks for: the app's own manifest and its packages' together, less what the app's takes away. */
function permissionsOf(manifest) {
  const { dependencies } = JSON.parse(readFileSync(path.join(root, 'package.json'), 'utf8'));
  // Only direct dependencies are looked through; one without an Android manifest at this place is
  // passed over.
  const libraries = Object.keys(dependencies)
    .map(name => path.join(root, 'node_modules', name, 'android/src/main/AndroidManifest.xml'))
    .filter(file => existsSync(file) && !file.includes('/expo-notifications/'))
    .map(file => readFileSync(file, 'utf8'));
  const asked = [manifest, ...libraries].flatMap(xml => attributes(xml, 'uses-permission'));
  // Keeps the last part of the name: "android.permission.CAMERA" becomes "CAMERA". A tag whose
  // name does not fit the pattern throws here, so it cannot go unnoticed.
  const nameOf = all => all.match(/android:name="[\w.]+\.(\w+)"/)[1];
  // An entry that removes a permission is itself a uses-permission tag and so stands in the asked
  // list too. Its name has to be filtered out of the whole set, not just skipped once.
  const removed = asked.filter(all => all.includes('tools:node="remove"')).map(nameOf);
  return [...new Set(asked.map(nameOf))].filter(name => !removed.includes(name)).sort();
}

/** Of a picture: whether it has a point of this colour, and how far from the middle its drawing reaches. */
function look(file, colour) {
  const { width, data } = PNG.sync.read(readFileSync(file));
  // "#ec6608" becomes the three bytes 236, 102 and 8, in the order in which a point's red, green
  // and blue stand in the data.
  const wanted = Buffer.from(colour.slice(1), 'hex');
  let hasColour = false;
  let reach = 0;
  // Four bytes a point, the fourth being its opacity. Fully transparent points are skipped, as
  // they would otherwise stretch the reach to the corners.
  for (let at = 0; at < data.length; at += 4) {
    if (!data[at + 3]) continue;
    // Each part may be off by at most 2, which leaves room for rounding when a picture is scaled.
    hasColour ||= wanted.every((part, index) => Math.abs(part - data[at + index]) < 3);
    // In a picture 1024 wide, byte 4100 is point 1025, which is x 1, y 1.
    const [x, y] = [(at / 4) % width, Math.floor(at / 4 / width)];
    // The width serves for both directions, so the picture has to be square. A point in the corner
    // gives about 0.71; the adaptive icon, drawn to 0.27, stays below the 33 / 108, about 0.31,
    // that is asked of it further down.
    reach = Math.max(reach, Math.hypot(x - width / 2, y - width / 2) / width);
  }
  return { hasColour, reach };
}

/**
 * Compared in order with the sorted result of permissionsOf, so keep it in alphabetical order. A
 * package that brings a new permission fails the test until the name is added here.
 */
const PERMISSIONS = [
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'CAMERA',
  'DOWNLOAD_WITHOUT_NOTIFICATION',
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'RECEIVE_BOOT_COMPLETED',
  'RECORD_AUDIO',
  'VIBRATE',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE',
];

/**
 * Registers the tests that hold for every brand, so it is called inside a describe, on a folder
 * that has both platforms' projects. The files read at the top are shared by the tests; if one of
 * them is missing, the whole group fails. `number` is a string, because the plist's value is
 * compared strictly, and `pushes` is the expected push environment.
 */
function readProjects(folder, { brand, colour, number, pushes }) {
  const read = reader(folder);
  const info = plist.parse(read('ios/DWAParent/Info.plist'));
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const resources = 'android/app/src/main/res';

  test('iOS builds: Firebase gets the frameworks that it needs, and only one of itself', () => {
    const { 'ios.useFrameworks': linkage } = JSON.parse(read('ios/Podfile.properties.json'));
    assert.equal(linkage, 'static');
    // A Podfile is Ruby and runs from the top, so the setting has to stand before a target.
    assert.match(read('ios/Podfile'), /^\$RNFirebaseDisableSPM = true$[^]*^target /m);
  });

  test('iPhones get push messages, and do nothing else while the app is away', () => {
    const entitlements = plist.parse(read('ios/DWAParent/DWAParent.entitlements'));
    assert.equal(entitlements['aps-environment'], pushes);
    assert.deepEqual(info.UIBackgroundModes, ['remote-notification']);
  });

  test('iPhones say what the camera, the photos and the microphone are for', () => {
    const texts = Object.entries(info).filter(([key]) => key.endsWith('UsageDescription'));
    // Cuts "NS" from the front and the 16 letters of "UsageDescription" from the end:
    // NSCameraUsageDescription becomes Camera.
    assert.deepEqual(texts.map(([key]) => key.slice(2, -16)).sort(), [
      'Camera',
      'Microphone',
      'PhotoLibrary',
      'PhotoLibraryAdd',
      'UserTracking',
    ]);
    // Expo's default texts begin with "Allow $(PRODUCT_NAME)"; finding either part means that a
    // text of the app's own is missing.
    for (const [, text] of texts) assert.doesNotMatch(text, /PRODUCT_NAME|^Allow/);
  });

  test('Android asks for what the app uses and for nothing more', () => {
    assert.deepEqual(permissionsOf(manifest), PERMISSIONS);
    assert.doesNotMatch(manifest, /foregroundServiceType/);
  });

  test('both stores can tell this build from the last', () => {
    assert.equal(info.CFBundleVersion, number);
    // The line's end belongs to the pattern: without it, 1 would also be found in 10.
    assert.match(read('android/app/build.gradle'), new RegExp(`versionCode ${number}\\n`));
  });

  test('built by a newer Xcode too, the app starts on an iPhone', () => {
    const [scene] = info.UIApplicationSceneManifest.UISceneConfigurations.UIWindowSceneSessionRoleApplication;
    assert.equal(scene.UISceneDelegateClassName, 'EXExpoAppSceneDelegate');
    const delegate = read('ios/DWAParent/AppDelegate.swift');
    assert.match(delegate, /class AppDelegate: .*ExpoReactNativeFactoryProvider/);
    // The scene delegate is in charge of the window, so the app delegate may not start React
    // Native or make a window as well.
    assert.doesNotMatch(delegate, /startReactNative|UIWindow\(/);
  });

  test('what a parent typed outlives a change of text size or language, and no word is cut off', () => {
    const [activity] = attributes(manifest, 'activity').filter(all => all.includes('.MainActivity'));
    // Android makes an activity anew for a change that is not listed here, and what was typed
    // would be lost with it. The pattern also fixes the order of the names.
    assert.match(activity, /configChanges="[^"]*uiMode[^"]*fontScale[^"]*locale\|layoutDirection/);
    assert.match(
      read(`${resources}/values/styles.xml`),
      /name="AppTheme"[^]*name="android:useBoundsForWidth"[^>]*>false<[^]*name="Theme\.App/,
    );
  });

  test('an Android opens what was tapped now, and never again what was tapped at a former start', () => {
    // The folders above this file follow the package name, which differs between builds, so it is
    // searched for.
    const [file] = readdirSync(path.join(folder, 'android/app/src/main/java'), { recursive: true }).filter(
      name => name.endsWith('MainActivity.kt'),
    );
    const activity = read(`android/app/src/main/java/${file}`);
    // The old intent has to be replaced before super.onCreate, which is where the rest of the app
    // starts to read it. Android hands the same intent over again when an app is reopened from the
    // list of recent ones.
    assert.match(
      activity,
      /LAUNCHED_FROM_HISTORY[^}]* intent = Intent\(Intent\.ACTION_MAIN\)[^]*super\.onCreate/,
    );
    // getIntent keeps giving the former intent until the new one is set, so this too comes before
    // the call to super.
    assert.match(activity, /onNewIntent\(newIntent: Intent\) \{\s+intent = newIntent\s+super\.onNewIntent/);
    assert.match(
      activity,
      /onActivityResult.*\s+data\?\.data\?\.let \{ intent = Intent\(Intent\.ACTION_VIEW, it\) \}/,
    );
  });

  test('no copy of an Android phone takes the children’s data along', () => {
    const [application] = attributes(manifest, 'application');
    // From Android 12 on, allowBackup="false" may not stop a transfer from phone to phone, so the
    // rules have to name the kinds of data for that case too.
    assert.match(application, /allowBackup="false".*dataExtractionRules="@xml\/data_extraction_rules"/);
    assert.match(
      read(`${resources}/xml/data_extraction_rules.xml`),
      /<device-transfer>[^]*"root"[^]*"file"[^]*"database"[^]*"sharedpref"/,
    );
  });

  test('a step of the build goes by the settings of its project, and refuses others', async () => {
    const config = path.join(root, 'node_modules/expo-constants/scripts/getAppConfig.js');
    // Runs the script with which expo-constants writes the settings into a build, here to
    // assets/app.config. run lays env over this process's own, so SCHOOL is given each time and
    // not inherited.
    const step = env =>
      run('node', [config, folder, path.join(folder, 'assets')], { cwd: folder, quiet: true, env });
    // Once without and once with PODS_ROOT, which CocoaPods sets in an iPhone's build.
    for (const phone of [{}, { PODS_ROOT: path.join(folder, 'ios/Pods') }]) {
      const { ok, output } = await step({ SCHOOL: '', ...phone });
      assert.ok(ok, output);
      assert.equal(JSON.parse(read('assets/app.config')).extra.SCHOOL, brand.toUpperCase());
      const other = await step({ SCHOOL: 'XYZ', ...phone });
      assert.ok(!other.ok);
      assert.match(other.output, /made with another SCHOOL/);
    }
  });

  test('the pictures are the brand’s own, and no round launcher cuts them', () => {
    assert.equal(info.UIStatusBarStyle, 'UIStatusBarStyleDarkContent');
    const logo = 'ios/DWAParent/Images.xcassets/SplashScreenLogo.imageset/image.png';
    const icon = 'ios/DWAParent/Images.xcassets/AppIcon.appiconset/App-Icon-1024x1024@1x.png';
    for (const picture of [icon, logo, `${resources}/drawable-mdpi/splashscreen_logo.png`]) {
      assert.ok(look(path.join(folder, picture), colour).hasColour, picture);
    }
    // This match minds upper and lower case, while look does not: `colour` has to be written just
    // as the project has it.
    assert.match(read(`${resources}/values/colors.xml`), new RegExp(`"iconBackground">${colour}<`));
    // Launchers show two thirds of it at most.
    assert.ok(look(path.join(folder, `assets/brands/${brand}-adaptive.png`), '#ffffff').reach < 33 / 108);
    const [own] = attributes(manifest, 'meta-data').filter(all => all.includes('default_notification_icon'));
    assert.match(own, /@drawable\/notification_icon"/);
    assert.ok(look(path.join(folder, resources, 'drawable-mdpi/notification_icon.png'), '#ffffff').hasColour);
  });
}

/**
 * Throws when prebuild fails, so that allSettled below keeps the output as the reason.
 */
async function buildForNobody(brand) {
  const folder = copy();
  const { ok, output } = await prebuild(folder, 'all', { SCHOOL: brand });
  if (!ok) throw new Error(output);
  return { folder };
}

const BUNDLE_ID = 'example.school.pve';

/** A build for parents: refused without its settings, and made with those that the refusals name. */
async function buildForParents() {
  const folder = copy();
  const env = { SCHOOL: 'PVE', APP_ENV: 'production' };
  const refusals = [];
  // The first round is refused, fills in the settings and makes the iOS project at once. The
  // second is refused for the signing key's settings and only fills them in; the third then makes
  // the Android project. `env` is shared by the rounds and grows from one to the next.
  for (const platform of ['ios', 'android', 'android']) {
    let made = await prebuild(folder, platform, env);
    // Turns "needs these settings: A, B" into ['A', 'B']. Any other output gives an empty list,
    // which marks a failure that no setting can mend.
    const names = made.output.match(/ needs these settings: ([\w, ]+)/)?.[1].split(', ') ?? [];
    if (!made.ok && names.length) {
      refusals.push(names);
      // Every named setting first gets an address as its value. Those that need another form are
      // set after this loop, which would otherwise write over them.
      for (const name of names) env[name] = `https://school.example/${name}`;
      if (names.includes('BUILD_NUMBER')) {
        env.BUILD_NUMBER = '42';
        env.BUNDLE_ID = BUNDLE_ID;
        env.PORTAL_DOMAIN = 'school.example';
        env.ENRICHMENT_HOST = 'fun.school.example';
        env.IOS_GOOGLE_SERVICES_FILE = './GoogleService-Info.plist';
        env.ANDROID_GOOGLE_SERVICES_FILE = './google-services.json';
        // Both Firebase files carry the same id as the build itself.
        writeFileSync(path.join(folder, env.IOS_GOOGLE_SERVICES_FILE), plist.build({ BUNDLE_ID }));
        writeFileSync(
          path.join(folder, env.ANDROID_GOOGLE_SERVICES_FILE),
          JSON.stringify({ package_name: BUNDLE_ID }),
        );
        made = await prebuild(folder, platform, env);
      }
    }
    if (!made.ok && !names.length) throw new Error(made.output);
  }
  return { folder, refusals };
}
/**
 * The three builds run side by side, each in its own copy. allSettled lets one fail without
 * costing the others their tests, and onProjects turns that failure into a single failed test.
 */
const [klo, dwa, pve] = await Promise.allSettled([
  buildForNobody('KLO'),
  buildForNobody('DWA'),
  buildForParents(),
]);

/** Tests on generated projects, or the one failure that there are none. */
const onProjects = (name, { value, reason }, tests) =>
  describe(name, () => (value ? tests(value) : test('can be generated', () => assert.fail(reason))));

/**
 * What a build gets when only SCHOOL is set.
 */
const forNobody = { number: '1', pushes: 'development' };
onProjects('KLO', klo, ({ folder }) =>
  readProjects(folder, { brand: 'klo', colour: '#ec6608', ...forNobody }),
);
onProjects('DWA', dwa, ({ folder }) =>
  readProjects(folder, { brand: 'dwa', colour: '#f9a350', ...forNobody }),
);
onProjects('PVE, for parents', pve, ({ folder, refusals }) => {
  readProjects(folder, { brand: 'pve', colour: '#4FC6E0', number: '42', pushes: 'production' });

  test('it is refused without its settings, and says which', () => {
    // In the order of the rounds: first what iOS was refused for, then Android.
    const [settings, key] = refusals;
    for (const name of ['API_ENDPOINT', 'BUILD_NUMBER', 'IOS_GOOGLE_SERVICES_FILE']) {
      assert.ok(settings.includes(name), name);
    }
    // The first round has already given the general settings, so only the key's are left, and the
    // comparison is exact, order included.
    assert.deepEqual(key, [
      'ANDROID_KEYSTORE_FILE',
      'ANDROID_KEYSTORE_PASSWORD',
      'ANDROID_KEY_ALIAS',
      'ANDROID_KEY_PASSWORD',
    ]);
  });

  test('Firebase starts before the app does, on both', () => {
    const read = reader(folder);
    const delegate = read('ios/DWAParent/AppDelegate.swift');
    // The order counts: Firebase has to be configured before the call to super starts the app.
    assert.match(delegate, /FirebaseApp\.configure\(\)[^]*return super\.application\(.*didFinishLaunching/);
    assert.match(read('ios/DWAParent.xcodeproj/project.pbxproj'), /GoogleService-Info\.plist in Resources/);
    assert.match(read('android/app/build.gradle'), /apply plugin: 'com\.google\.gms\.google-services'/);
  });

  test('the school’s links to its enrichment pages open the app', () => {
    const read = reader(folder);
    // The first is PORTAL_DOMAIN with "parent." before it, the second ENRICHMENT_HOST as it was
    // given.
    const hosts = ['parent.school.example', 'fun.school.example'];
    const entitlements = plist.parse(read('ios/DWAParent/DWAParent.entitlements'));
    assert.deepEqual(
      entitlements['com.apple.developer.associated-domains'],
      hosts.map(host => `applinks:${host}`),
    );
    const links = attributes(read('android/app/src/main/AndroidManifest.xml'), 'data');
    for (const host of hosts) {
      assert.ok(
        links.some(all => all.includes(`"https" android:host="${host}" android:pathPrefix="/enrichment"`)),
      );
    }
  });

  test('Android’s release is signed with the key of the environment, which stays there', () => {
    const gradle = reader(folder)('android/app/build.gradle');
    // Starting from buildTypes skips the release block under signingConfigs, and [^}]* keeps the
    // match from running past the first closing brace.
    assert.match(gradle, /buildTypes \{[^]*release \{[^}]*signingConfig signingConfigs\.release/);
    assert.match(gradle, /keyPassword System\.getenv\('ANDROID_KEY_PASSWORD'\)/);
    // The key's settings were all filled with addresses at school.example, so finding that text
    // would mean that a value was written into the project. The bundle id, example.school.pve,
    // does not match.
    assert.doesNotMatch(gradle, /school\.example/);
  });
});
