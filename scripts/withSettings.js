const { writeFileSync } = require('node:fs');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Writes down with which settings a project is made: `app.config.ts` goes by them while that project is built. */
module.exports = (config, names) =>
  ['ios', 'android'].reduce(
    (made, platform) =>
      withDangerousMod(made, [
        platform,
        mod => {
          const settings = Object.fromEntries(names.map(name => [name, process.env[name] ?? '']));
          const file = path.join(mod.modRequest.platformProjectRoot, 'settings.json');
          writeFileSync(file, JSON.stringify(settings, null, 2));
          return mod;
        },
      ]),
    config,
  );
