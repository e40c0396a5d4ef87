import { execFileSync } from 'node:child_process';
import { at, bin, buildWeb, compress } from '../../tools/project.mjs';

/** The folder of the built app: that of the setting `APP_DIR`, or one that is brought up to date. */
export async function buildApp(): Promise<string> {
  if (process.env.APP_DIR) return process.env.APP_DIR;
  const { ok, output } = await buildWeb();
  if (!ok) throw new Error(output);
  return at('dist/web');
}

function exportEmptyApp(platform: string, ...options: string[]) {
  const folder = at('dist/empty', platform);
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  execFileSync(process.execPath, [bin('expo'), 'export', '-p', platform, '--output-dir', folder, ...options], {
    cwd: at('bench/emptyApp'),
    env,
  });
  return folder;
}

export async function buildEmptyApp(): Promise<string> {
  const folder = exportEmptyApp('web');
  await compress(folder);
  return folder;
}

/** As a simulated phone runs it. */
export const bundleEmptyApp = () => exportEmptyApp('android', '--no-bytecode', '--no-minify');
