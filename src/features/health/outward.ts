/*
 * Hands a health record query to the records action through underLoader, with a feature flag
 * deciding the GraphQL argument.
 */
import { FEATURE_FLAGS } from '../../core/constants/app';
import { isGraphQL, underLoader } from '../../core/outward';
import * as records from './actions/healthRecords';
import type { HealthRecordQuery } from './types';

export const getChildHealthRecords = (query: HealthRecordQuery) =>
  underLoader(records.getChildHealthRecords(query), isGraphQL(FEATURE_FLAGS.MS_ATTTENDANCE_PARENT_DISABLED));
