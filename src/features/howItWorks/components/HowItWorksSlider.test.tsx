import { act, screen } from '@testing-library/react-native';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { SnapScroll } from '#/platform/snapScroll';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { HowItWorksSlider } from './HowItWorksSlider';

const swipeTo = (page: number) => act(() => screen.UNSAFE_getByType(SnapScroll).props.onMove(page));

test.each([
  ['SE', 4, 'Register your own station'],
  ['NO', 5, 'Earn cashback with your receipt'],
])('in %s the slides are finished, once, at page %d', (country, last, title) => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockClear();
  const store = makeStore();
  store.dispatch(AppSettingsActions.setCountry(country));
  renderIn(store, <HowItWorksSlider mode="howItWorks" />);
  swipeTo(last - 1);
  expect(sendEvent).not.toHaveBeenCalled();
  [last, last - 1, last].forEach(swipeTo);
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(sendEvent.mock.calls).toMatchObject([[{ eventName: 'HowItWorks: All Slides Finished' }]]);
});
