const { withPodfile } = require('expo/config-plugins');

const FLAG = '$RNFirebaseDisableSPM = true\n';

// Firebase's pods are linked whether or not a build has a Firebase project. As Swift packages they refuse static
// frameworks, and in dynamic ones each pod has a Firebase of its own that nobody configures.
module.exports = config =>
  withPodfile(config, podfile => {
    const file = podfile.modResults;
    if (!file.contents.includes(FLAG)) file.contents = FLAG + file.contents;
    return podfile;
  });
