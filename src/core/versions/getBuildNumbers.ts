import { AppConfig } from '../config/AppConfig';

/** `update` is the update that runs on top of the installed build, or just the version. */
export const getBuildNumbers = <Release>(release: Release, update?: string | { label?: string }) => ({
  nativeBuild: AppConfig.buildNumber,
  /** The update's label without its leading letter. */
  jsBuild: (typeof update === 'object' && update.label?.slice(1)) || '',
  version: AppConfig.version,
  release,
});
