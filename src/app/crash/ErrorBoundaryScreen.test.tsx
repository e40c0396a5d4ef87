import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setCurrentRoute } from '#/core/navigation/navigationService';
import { recordedCrashlytics } from '#/platform/crashlytics';
import { recordedCrashReporter } from '#/platform/crashReporter';
import { ErrorBoundary } from '#/platform/ErrorBoundary';
import { recordedProductAnalytics } from '#/platform/productAnalytics';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { ErrorBoundaryScreen } from './ErrorBoundaryScreen';

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
const crashEvents = () => recordedProductAnalytics.filter(([, event]) => event === 'TOBRIN: APP CRASH');

test('a crash is reported without secrets, and sending the report leads back into the app', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  const params = {
    email: 'a@b.se',
    password: 'S3CRET',
    verify: { code: 'S3CRET' },
    onDone: () => undefined,
    giftCode: 'S3CRET',
    target: { name: 'S3CRET' },
    page: 'data:image/png;base64,S3CRET',
    countryCode: 'SE',
  };
  setCurrentRoute({ name: 'AuthPolicyTerms', params });

  const crash = new TypeError('There is no station');
  let isBroken = true;
  const Content = () => {
    if (isBroken) throw crash;
    return <Text>Map</Text>;
  };
  renderIn(
    store,
    <ErrorBoundary FallbackComponent={ErrorBoundaryScreen}>
      <Content />
    </ErrorBoundary>,
  );
  await settle();
  const report = {
    problem: 'app_crash',
    collectedData: {
      error: { name: 'TypeError', message: 'There is no station', stack: expect.any(String) },
      name: 'AuthPolicyTerms',
      params: { email: 'a@b.se', verify: {}, countryCode: 'SE' },
      countryCode: 'SE',
      jsBuild: '',
    },
  };
  expect(recordedCrashReporter).toMatchObject([['notify', new Error('TypeError: There is no station'), report]]);
  expect(recordedCrashReporter[0]![1]).toHaveProperty('stack', crash.stack);
  expect(recordedCrashlytics).toEqual([['recordError', crash]]);
  expect(crashEvents()).toHaveLength(1);

  isBroken = false;
  fireEvent.press(screen.getByText('Send Report and Close App'));
  await settle();
  expect(screen.getByText('Map')).toBeOnTheScreen();
  expect(actions.at(-1)).toMatchObject({ type: 'ProblemReport/SEND_PROBLEM_REPORT', data: report });
  expect(crashEvents()).toHaveLength(2);
  expect(JSON.stringify([recordedCrashReporter, recordedProductAnalytics, actions])).not.toContain('S3CRET');
});
