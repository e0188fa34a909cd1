/*
 * Answers what the app needs to know about the school and about itself: configuration, code lists,
 * supported version, feature flags and replacement texts. Everything is read from the caller's
 * data at the time of the request, so a change there shows in the next answer.
 */
import { codesOf } from '../../core/codes';
import { listOf, paged, passes } from '../../core/query';
import type { Caller, Domain } from '../../core/types';

const typeDefs = `
  type School { ID: Int!, name: String, code: String, postcode: String, address: String }
  type SchoolConfig { ID: Int!, fkSchool: Int, key: String!, value: String!, active: Boolean, school: School }
  type SchoolConfigList { totalCount: Int, data: [SchoolConfig!] }
  input SchoolConfigFilter { fkSchool: FilterOnField, key: FilterOnField }
  input CodeFilter { fkSchool: FilterOnField }
  type Code { ID: Int!, fkSchool: Int, description: String, label: String }
  type ListCode { totalCount: Int, data: [Code!] }
  type MobileVersion { minSupportVersion: String, version: String, downloadURL: String, message: String }
  type Query {
    findAllSchoolConfig(filter: SchoolConfigFilter): SchoolConfigList
    findAllConfigByCategory(searchCategory: String!, filter: CodeFilter, pagination: Pagination): ListCode
    getLatestMobileVersion(platform: String!, bundleIdentifier: String!): MobileVersion
  }
`;

function findAllSchoolConfig(_: unknown, { filter }: any, { data, origin }: Caller) {
  // The stored configuration is a plain object of keys and values, and each pair becomes a row.
  // The ID is only its position, so it can shift when keys are added. Values are made into text
  // because the schema demands strings, and the first "{backend}" in one is replaced by the origin
  // of the request.
  const entries = Object.entries(data.schoolConfig).map(([key, value], index) => ({
    ID: index + 1,
    fkSchool: data.school.ID,
    key,
    value: String(value).replace('{backend}', origin),
    active: true,
    school: data.school,
  }));
  // All rows carry the same school, so a filter on another one gives an empty list.
  return listOf(entries.filter(e => passes(e.fkSchool, filter?.fkSchool) && passes(e.key, filter?.key)));
}

const domain: Domain = {
  typeDefs,
  open: ['findAllSchoolConfig', 'getLatestMobileVersion'],
  resolvers: {
    Code: { fkSchool: (_: unknown, _args: unknown, { data }: Caller) => data.school.ID },
    Query: {
      findAllSchoolConfig,
      // Without pagination an empty object is passed on. The fkSchool of each code comes from the
      // Code resolver, which takes it from the data.
      findAllConfigByCategory: (_: unknown, { searchCategory, pagination }: any, { data }: Caller) =>
        paged(codesOf(data, searchCategory), pagination ?? {}),
      // Platform and bundle are not looked at: every app gets the same version.
      getLatestMobileVersion: (_: unknown, _args: any, { data }: Caller) => data.mobileVersion,
    },
  },
  routes(app) {
    app.get('/flags', c => c.json(c.get('caller').data.flags));
    // The app takes what it gets in place of all its own texts; null leaves them alone.
    app.get('/api/rpc/localisation/file', c =>
      c.json({ Content: c.get('caller').data.texts[c.req.query('language') ?? 'en'] ?? null }),
    );
  },
  seed(data) {
    // Adds to the configuration instead of replacing it, so schoolConfig must exist before this
    // runs. Other keys are kept, and these two are overwritten.
    Object.assign(data.schoolConfig, {
      body_temperature_threshold: '37.6',
      enable_child_leave: 'true',
    });
    // With no texts for any language, the localisation route answers null.
    data.texts = {};
    data.mobileVersion = { minSupportVersion: '1.0.0', version: '1.0.0', downloadURL: '', message: '' };
  },
};
export default domain;
