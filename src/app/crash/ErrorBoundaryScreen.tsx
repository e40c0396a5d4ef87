import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { ProblemReportActions } from '#/features/problemReport/problemReportSlice';
import messages, { useText } from '#/i18n/messages';
import { crashlytics } from '#/platform/crashlytics';
import { crashReporter } from '#/platform/crashReporter';
import type { FallbackProps } from '#/platform/ErrorBoundary';
import { exitApp } from '#/platform/exitApp';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { useRequest } from '#/ui/useRequest';
import { openAppStorePage } from '#/services/links/openAppStorePage';
import type { RootState } from '../reducers';
import { TroubleDrawing } from '../TroubleDrawing';
import { gatherCrashReport } from './crashReport';

const { errorBoundary, error: errorTexts } = messages.app;

/** Takes the place of the app when drawing it has failed. Sending the report draws it anew. */
export function ErrorBoundaryScreen({ error, info, clearError }: FallbackProps) {
  const text = useText();
  const store = useStore<RootState>();
  const { send } = useRequest(ProblemReportActions.sendProblemReport);
  const [isSendErrorEnabled, setIsSendErrorEnabled] = useState(true);

  const gatherReport = () => gatherCrashReport({ error, info }, store.getState());

  useOnMount(async () => {
    crashlytics.recordError(error);
    const report = await gatherReport().catch(() => undefined);
    // Reports are sorted by the place that their stack names: by this screen's own, all crashes would count as one.
    crashReporter.notify(Object.assign(new Error(String(error)), { stack: error.stack }), report);
  });

  async function sendAndClose() {
    setIsSendErrorEnabled(false);
    const report = await gatherReport().catch(() => undefined);
    clearError();
    if (report && (await send(report))) exitApp();
  }

  return (
    <WithHeaderAndDescription
      filled
      image={TroubleDrawing}
      header={text(errorBoundary.title)}
      description={text(errorBoundary.text)}
    >
      <Button styleWrapper={styles.update} onPress={openAppStorePage}>
        {text(errorBoundary.button.update)}
      </Button>
      <Button
        variant={BUTTON_VARIANTS.SECONDARY}
        disabled={!isSendErrorEnabled}
        styleWrapper={styles.contact}
        onPress={IntercomService.displayMessenger}
      >
        {text(errorTexts.report.contactUs)}
      </Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} disabled={!isSendErrorEnabled} onPress={sendAndClose}>
        {text(errorBoundary.button.sendAndClose)}
      </Button>
    </WithHeaderAndDescription>
  );
}

const styles = StyleSheet.create({
  update: { marginBottom: 8 },
  contact: { marginBottom: 10 },
});
