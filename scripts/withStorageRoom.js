const { withGradleProperties } = require('expo/config-plugins');

// Android gives device storage 6 MB. Once that is full, the store and the chosen child are lost without a word.
module.exports = config =>
  withGradleProperties(config, gradle => {
    gradle.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '50' });
    return gradle;
  });
