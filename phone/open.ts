// Puts the exported app on a phone, with a backend of its own.
import { getConfig } from 'expo/config';
import { endWith, phoneScript, root, schoolTime, startBackend } from '../scripts/lib.mjs';
import { type Options, Phone } from './phone';

process.env.TZ = schoolTime.TZ;

/** `world` changes what the backend holds. */
export async function openPhone(options: Omit<Options, 'bundle' | 'port' | 'config'>, world: object = {}) {
  const backend = await startBackend({ PORT: '0', ...schoolTime });
  endWith(backend.child);
  await fetch(`${backend.url}/_control/data`, { method: 'PATCH', body: JSON.stringify(world) });
  const { exp } = getConfig(root, { skipSDKVersionRequirement: true, isPublicConfig: true });
  const phone = new Phone({
    ...options,
    bundle: phoneScript(options.platform),
    port: Number(new URL(backend.url).port),
    config: JSON.stringify(exp),
  });
  return { phone, stop: backend.stop };
}
