/**
 * Gives the picture cropper's Android activity a theme that keeps its content clear of the system
 * bars. The styles step writes the theme `CropScreen` and the manifest step refers to it by that
 * name, so the two must agree.
 */
const { AndroidConfig, withAndroidManifest, withAndroidStyles } = require('expo/config-plugins');

const parent = { name: 'CropScreen', parent: 'Theme.AppCompat.Light.NoActionBar' };

// Since Android 15 the screen that crops pictures lies under the clock, and its buttons can't be pressed there.
module.exports = config =>
  withAndroidManifest(
    withAndroidStyles(config, styles => {
      const item = { add: true, parent, name: 'android:fitsSystemWindows', value: 'true' };
      styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, item);
      return styles;
    }),
    manifest => {
      // Declares the `tools` namespace, without which `tools:replace` below can't be used.
      manifest.modResults = AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults);
      const app = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
      app.activity.push({
        $: {
          'android:name': 'com.yalantis.ucrop.UCropActivity',
          'android:theme': '@style/CropScreen',
          'tools:replace': 'android:theme',
        },
      });
      return manifest;
    },
  );
