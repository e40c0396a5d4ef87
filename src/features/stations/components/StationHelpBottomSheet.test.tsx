import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { IntercomService } from '#/services/chat/IntercomService';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { StationHelpBottomSheet } from './StationHelpBottomSheet';

test('a guide is reported once it has opened, and leaves the sheet open', async () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(undefined as never);
  const onDismiss = jest.fn();
  const store = makeStore();
  await showSheet(<StationHelpBottomSheet isVisible onDismiss={onDismiss} />, store);
  const press = async () => act(async () => void fireEvent.press(screen.getByText('How Tobrin works')));

  IntercomService.intercomInit = false;
  await press();
  expect(sendEvent).not.toHaveBeenCalled();
  IntercomService.intercomInit = true;
  await press();
  expect(sendEvent.mock.calls).toEqual([[expect.anything(), { action: 'tobrinHelpArticle' }]]);
  expect(onDismiss).not.toHaveBeenCalled();
});
