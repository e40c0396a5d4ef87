import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { SnapScroll } from '#/platform/snapScroll';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { HowItWorksSlider } from './HowItWorksSlider';

const swipeTo = (page: number) => act(() => screen.UNSAFE_getByType(SnapScroll).props.onMove(page));

test.each([
  ['SE', 4, 'Register your own station'],
  ['NO', 5, 'Earn cashback with your receipt'],
])('in %s the slides are finished, once, at page %d', (country, last, title) => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockClear();
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });
  store.dispatch(AppSettingsActions.setCountry(country));
  render(
    <Provider store={store}>
      <HowItWorksSlider mode="howItWorks" />
    </Provider>,
  );
  swipeTo(last - 1);
  expect(sendEvent).not.toHaveBeenCalled();
  [last, last - 1, last].forEach(swipeTo);
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(sendEvent.mock.calls).toMatchObject([[{ eventName: 'HowItWorks: All Slides Finished' }]]);
});
