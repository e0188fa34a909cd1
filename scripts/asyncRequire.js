// What `import()` becomes. A built page fetches the file of shared modules before the first such import and not at
// its start, so that the sign-in form doesn't wait for what only later screens need (`bundle` in `lib.mjs`).
const asyncRequire = require('expo/internal/async-require-module');

const withShared = (id, paths, name) =>
  globalThis.loadSharedModules
    ? globalThis.loadSharedModules().then(() => asyncRequire(id, paths, name))
    : asyncRequire(id, paths, name);

module.exports = Object.assign(withShared, asyncRequire);
