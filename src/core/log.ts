import { recordLine } from '../platform/monitoring';
import { Config } from './config';
import { masked } from './mask';

type LogLevel = 'info' | 'warn' | 'error' | 'fatal' | (string & {});

const SEVERITY: Record<string, 'warn' | 'error'> = { warn: 'warn', error: 'error', fatal: 'error' };

/**
 * Writes one line to the monitoring log; never throws. It stands apart from the rest of monitoring because the
 * storage, which monitoring reads, logs too.
 */
export function log(message: string, context: unknown = {}, level?: LogLevel): void {
  recordLine(SEVERITY[level ?? ''] ?? 'info', message, { ...masked(context), bundleId: Config.BUNDLE_ID });
}
