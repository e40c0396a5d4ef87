import type { ComponentType, ReactNode } from 'react';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import type { AnalyticsEvent } from '#/services/analytics/events';

type PressProps = {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- whatever the control tells of its press
  onPress?: (...args: any[]) => unknown;
  children?: ReactNode;
  testId?: string;
};

export type AnalyticsPressProps = {
  analyticsEvent?: AnalyticsEvent | string;
  analyticsEventPayload?: unknown;
};

/** Gives back what the handler has given: the control is free before the report has left. */
export function reportAfter(done: unknown, report: () => Promise<unknown>) {
  if (done instanceof Promise) done.then(report, () => undefined);
  else void report();
  return done;
}

/** Reports each press once its handler is through: by the event given, and by what the button is called. */
export const withAnalyticsPress = <Props extends PressProps>(Component: ComponentType<Props>) =>
  function WithAnalyticsPress({
    analyticsEvent,
    analyticsEventPayload,
    activeRouteName,
    ...props
  }: Props & AnalyticsPressProps & { activeRouteName?: string }) {
    const { onPress, testId, children } = props;
    const label = testId || (!analyticsEvent && typeof children === 'string' && children);

    function handlePress(...args: unknown[]) {
      const routeName = activeRouteName ?? selectActiveRouteName()() ?? ''; // the handler may leave the screen
      return reportAfter(onPress?.(...args), async () => {
        if (analyticsEvent) await AnalyticsService.sendEvent(analyticsEvent, analyticsEventPayload);
        if (label) await AnalyticsService.sendEvent(`unTracked-${routeName}: ${label}`);
      });
    }

    return <Component {...(props as unknown as Props)} onPress={handlePress} />;
  };
