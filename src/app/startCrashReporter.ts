import { AppConfig } from '#/core/config/AppConfig';
import { crashReporter } from '#/platform/crashReporter';

crashReporter.start({
  apiKey: process.env.EXPO_PUBLIC_CRASH_REPORTER_KEY || '',
  codeBundleId: AppConfig.buildNumber,
  releaseStage: AppConfig.APP_CHANNEL,
});
