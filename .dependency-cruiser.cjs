/**
 * Rules for dependency-cruiser that keep the imports under src pointing one way. This map gives
 * for a layer, as alternatives of a regular expression, the folders that it must not import, and
 * each entry becomes one rule further down. So `state` turns into "state-knows-nothing-above",
 * which refuses an import from src/state/ into src/shell but lets one from src/core pass. A folder
 * that is missing from a layer's list may be imported by it: `frame` may use kit. A new layer has
 * to be added to the list of each layer below it, or nothing holds those back.
 */
const above = {
  platform: 'core|state|frame|features|shell|kit|post-activity|i18n',
  core: 'state|frame|features|shell|kit|post-activity',
  state: 'frame|features|shell|kit|post-activity',
  frame: 'features|shell|post-activity',
  features: 'shell',
};

/**
 * The file slices.ts directly inside a feature's folder, not one deeper down. The layer rules let
 * it through, and "one-place-gathers-the-slices" then closes it again to the four lowest layers,
 * except for src/state/reducer.ts and tests. Without the first exception the reducer would break
 * the rule of its own layer.
 */
const SLICES = '^src/features/[^/]+/slices\\.ts$';

// An import breaks a rule when its two ends match `from` and `to`, where `path` must match and
// `pathNot` must not. `$1` stands for what the first group in `from` caught: a file in features/a
// may import features/a/List.tsx and features/b/actions.ts, but not features/b/List.tsx. Imports
// of types count as well, because of `tsPreCompilationDeps`; only "no-circular" overlooks them.
// What lies in node_modules is not followed further, yet still counts as a target, which the rules
// for dayjs and the vendors need.
module.exports = {
  forbidden: [
    {
      name: 'no-circular',
      comment:
        'Two files that need each other load in an order that nobody chose, and one of them finds nothing.',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    ...Object.entries(above).map(([layer, layers]) => ({
      name: `${layer}-knows-nothing-above`,
      comment: 'Imports point one way. What a lower layer must call above it is registered at start-up.',
      severity: 'error',
      from: { path: `^src/${layer}/`, pathNot: '\\.test\\.tsx?$' },
      to: { path: `^src/(${layers})`, pathNot: SLICES },
    })),
    {
      name: 'one-place-gathers-the-slices',
      comment:
        'A feature keeps its own slices. The store has to be made of them, and that is all it knows of features.',
      severity: 'error',
      from: {
        path: '^src/(platform|core|state|frame)/',
        pathNot: '\\.test\\.tsx?$|^src/state/reducer\\.ts$',
      },
      to: { path: SLICES },
    },
    {
      name: 'slices-load-no-feature',
      comment:
        'Every start loads all slices: what they import, each parent waits for before the sign-in form.',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/slices\\.ts$' },
      to: {
        path: '^src/',
        pathNot: '^src/(core/|state/slice\\.ts$|features/$1/[^/]+\\.ts$)',
      },
    },
    {
      name: 'texts-and-action-types-import-nothing',
      comment: 'Everybody may use them, so they must not pull anything in.',
      severity: 'error',
      from: { path: '^src/(i18n/|core/actionTypes)', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^src/', pathNot: '^src/i18n/' },
    },
    {
      name: 'kit-draws-what-it-is-given',
      comment: 'A widget that reads the store or asks the backend can serve one screen only.',
      severity: 'error',
      from: { path: '^src/(kit|post-activity)/', pathNot: '\\.test\\.tsx?$' },
      to: {
        path: '^src/(state|frame|features|shell|core)/',
        pathNot: '^src/core/(async|clock|config|constants/.*|dates|text|files|response|media/.*)\\.tsx?$',
      },
    },
    {
      name: 'kit-stands-below-the-post-card',
      comment: 'The post card is made of the kit, not the other way round.',
      severity: 'error',
      from: { path: '^src/kit/' },
      to: { path: '^src/post-activity/' },
    },
    {
      name: 'the-wing-is-for-others',
      comment:
        "Other apps' widgets and actions change with those apps, and ours would only carry them along. What it needs of them moves out.",
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/outward/' },
      to: { path: '^src/outward/' },
    },
    {
      name: 'features-share-actions-not-screens',
      comment: "A feature that draws another one's screen breaks when that screen is redesigned.",
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: { path: '^src/features/([^/]+)/.*\\.tsx$', pathNot: '^src/features/$1/' },
    },
    {
      name: 'one-door-to-dates',
      comment: 'Parsing rules differ by call otherwise: the library is lenient where we must be strict.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/core/dates\\.ts$' },
      to: { path: 'node_modules/dayjs' },
    },
    {
      name: 'vendors-behind-the-platform',
      comment: "One place touches a vendor's SDK, so that a browser's twin can stand in for it.",
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/platform/' },
      to: {
        path: 'node_modules/(@datadog|@react-native-firebase|@sendbird|@splitsoftware|expo-audio|react-native-mmkv|react-native-auth0|react-native-notify-kit|react-native-blob-util|expo-secure-store|@react-native-async-storage)',
      },
    },
    {
      name: 'the-app-and-its-backend-share-nothing',
      comment: 'They talk over the wire only. The schema test alone reads the documents of the app.',
      severity: 'error',
      from: { path: '^src/' },
      to: { path: '^(backend|e2e|scripts)/' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.js', '.json'] },
  },
};
