import { AppConfig } from '#/core/config/AppConfig';

type Build = { version: string; nativeBuild: string; release: boolean };

export const getVersionString = ({ version, nativeBuild, release }: Build) =>
  `${version} (${nativeBuild})${release ? '' : `  ${AppConfig.APP_CHANNEL}`}`;
