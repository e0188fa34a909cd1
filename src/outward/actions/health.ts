/*
 * Asks for health records through the feature, with the loader tied to a flag that is looked up at
 * each call.
 */
import { FEATURE_FLAGS } from '../../core/constants/app';
import { isGraphQL, underLoader } from './replying';
import * as records from '../../features/health/actions/healthRecords';
import type { HealthRecordQuery } from '../../features/health/types';

export const getChildHealthRecords = (query: HealthRecordQuery) =>
  underLoader(records.getChildHealthRecords(query), isGraphQL(FEATURE_FLAGS.MS_ATTTENDANCE_PARENT_DISABLED));
