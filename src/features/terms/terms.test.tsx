import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import type { LegalText } from '#/core/appInfo/AppInfoRecord';
import { recordedLinks } from '#/platform/linkOpener';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { TermsAndPrivacyScreen } from './components/TermsAndPrivacyScreen';
import { TermsAndPrivacy } from './screens/TermsAndPrivacy';

type Texts = { termsOfUse?: LegalText; privacyPolicy?: LegalText };

function show(element: React.ReactElement, texts: Texts = {}) {
  const store = makeStore();
  store.dispatch(AppInfoActions.setAppInfo({ params: {}, ...texts }, null));
  return renderScreen(store, element);
}

const changes = "What's new in this version?";
const shownTab = () => screen.getByRole('tab', { selected: true });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what has changed is told only where there is something to tell', () => {
  show(<TermsAndPrivacyScreen />);
  expect(screen.queryByText(changes)).toBeNull();
  show(<TermsAndPrivacyScreen />, { privacyPolicy: { html: '<p>We keep less.</p>' } });
  expect(screen.getByText(changes)).toBeTruthy();
  expect(screen.getByText('We keep less.')).toBeTruthy();
});

test('each document shows its own revision', () => {
  const texts = { termsOfUse: { data_updated: '2024-03-01T08:00:00' }, privacyPolicy: { data_updated: '2023-11-20' } };
  show(<TermsAndPrivacyScreen withLastRevised />, texts);
  expect(screen.getByText('Last revised: 01 March, 2024')).toBeTruthy();
  show(<TermsAndPrivacyScreen withLastRevised type="policy" />, texts);
  expect(screen.getByText('Last revised: 20 November, 2023')).toBeTruthy();
});

test('the tabs open on the terms and then move to the one that was asked for, whose text opens outside', async () => {
  show(<TermsAndPrivacy initialTabIndex={1} />, {
    privacyPolicy: { link: 'https://a.test/privacy' },
  });
  expect(shownTab()).toHaveTextContent('Terms of Use');
  await act(async () => fireEvent.press(screen.getByText('Read our terms of use'))); // there is no address for them
  expect(recordedLinks).toEqual([]);

  act(() => jest.advanceTimersByTime(300));
  expect(shownTab()).toHaveTextContent('Privacy policy');
  await act(async () => fireEvent.press(screen.getByText('Read our privacy policy')));
  expect(recordedLinks).toEqual([['open', 'https://a.test/privacy']]);
});
