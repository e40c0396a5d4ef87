import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { AnalyticsTouchable } from './AnalyticsTouchable';

const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
beforeEach(() => sendEvent.mockClear());

const area = () => screen.getByRole('button');

test('each press is reported with its payload, once its own handler is through', async () => {
  let finish = () => {};
  const onPress = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(<AnalyticsTouchable onPress={onPress} analyticsEvent="Help" analyticsEventPayload={{ origin: 'scanner' }} />);
  fireEvent.press(area());
  expect(onPress.mock.calls).toEqual([[]]);
  expect(sendEvent).not.toHaveBeenCalled();
  await act(async () => finish());
  expect(sendEvent.mock.calls).toEqual([['Help', { origin: 'scanner' }]]);
});

test('a disabled area is dim whatever its style says, and takes no press', () => {
  const onPress = jest.fn();
  render(<AnalyticsTouchable disabled onPress={onPress} analyticsEvent="Help" style={{ opacity: 1 }} />);
  fireEvent.press(area());
  expect(onPress).not.toHaveBeenCalled();
  expect(sendEvent).not.toHaveBeenCalled();
  expect(StyleSheet.flatten(area().props.style).opacity).toBe(0.5);
});
