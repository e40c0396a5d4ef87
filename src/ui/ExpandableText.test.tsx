import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ExpandableText } from './ExpandableText';

jest.mock('react-redux', () => ({ useDispatch: jest.fn() }));
jest.mock('#/platform/windowSize', () => ({ windowSize: { width: 375, height: 800 } }));

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('a long text shows its beginning until the user asks for more', async () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null as never);
  const start = 'x'.repeat(118);
  render(<ExpandableText message={`${start}<b>end</b>`} lotteryId={7} />);
  expect(screen.getByText(`${start}...`)).toBeVisible(); // without half a tag

  await press('Show more');
  expect(screen.getByText('end')).toBeVisible();
  await press('Show less');
  expect(screen.queryByText('end')).toBeNull();
  expect(sendEvent.mock.calls.map(([, payload]) => payload)).toMatchObject([
    { isExpanded: false, lottery_id: 7 },
    { isExpanded: true },
  ]);
});

test.each(['<p>Short.</p>', `<p>Short</p>\n<p title="${'x'.repeat(120)}">More</p>`])(
  'the dots of a shortened text get no line of their own (%#)',
  (message) => {
    render(<ExpandableText message={message} />);
    expect(screen.getByText('Short...')).toBeVisible();
    expect(screen.queryByText('...')).toBeNull();
  },
);
