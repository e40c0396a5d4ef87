import { execFileSync } from 'node:child_process';
import { at, bin, buildWeb, compress } from '../../tools/project.mjs';

/** The folder of the built app: that of the setting `APP_DIR`, or one that is brought up to date. */
export async function buildApp(): Promise<string> {
  if (process.env.APP_DIR) return process.env.APP_DIR;
  const { ok, output } = await buildWeb();
  if (!ok) throw new Error(output);
  return at('dist/web');
}

export async function buildEmptyApp(): Promise<string> {
  const folder = at('dist/empty');
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  execFileSync(process.execPath, [bin('expo'), 'export', '-p', 'web', '--output-dir', folder], {
    cwd: at('bench/emptyApp'),
    env,
  });
  await compress(folder);
  return folder;
}
