import { AppConfig } from '../config/AppConfig';
import { compareVersions } from './compareVersions';

/** Whether this app is `version` or later. */
export const checkIsAppVersionGTE = (version: unknown): boolean => compareVersions(AppConfig.version, version) >= 0;

/** Whether this app is `version` or earlier. */
export const checkIsAppVersionLTE = (version: unknown): boolean => compareVersions(AppConfig.version, version) <= 0;
