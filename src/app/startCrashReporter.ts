import { AppConfig } from '#/core/config/AppConfig';
import { settings } from '#/core/config/settings';
import { crashReporter } from '#/platform/crashReporter';

crashReporter.start({
  apiKey: settings.crashReporterKey,
  codeBundleId: AppConfig.buildNumber,
  releaseStage: AppConfig.APP_CHANNEL,
});
