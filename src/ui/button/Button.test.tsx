import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { Button, type ButtonProps } from './Button';

jest.mock('#/core/navigation/selectActiveRouteName');

let steps: unknown[];
let route: string;

beforeEach(() => {
  steps = [];
  route = 'Scanner';
  jest.mocked(selectActiveRouteName).mockReturnValue(() => route);
  jest.spyOn(AnalyticsService, 'sendEvent').mockImplementation(async (event) => {
    steps.push(event);
    return null;
  });
});

async function press(props: ButtonProps) {
  render(<Button {...props} />);
  await act(async () => fireEvent.press(screen.getByRole('button')));
}

test.each<[string, ButtonProps, string[]]>([
  ['its text', { children: 'Save' }, ['unTracked-Scanner: Save']],
  ['its test id', { children: 'Save', testId: 'btn-save' }, ['unTracked-Scanner: btn-save']],
  ['its event', { children: 'Save', analyticsEvent: 'Saved' }, ['Saved']],
  ['event and test id', { testId: 'btn-save', analyticsEvent: 'Saved' }, ['Saved', 'unTracked-Scanner: btn-save']],
  ['nothing', { children: 7 }, []],
])('a press is reported by %s', async (_by, props, events) => {
  await press(props);
  expect(steps).toEqual(events);
});

test('the report waits for the handler, and names the screen that the button was on', async () => {
  await press({
    children: 'Save',
    onPress: async () => {
      route = 'Receipt';
      await null;
      steps.push('done');
    },
  });
  expect(steps).toEqual(['done', 'unTracked-Scanner: Save']);
});

test.each([{ disabled: true }, { inProgress: true }])('takes no press with %o', async (state) => {
  const onPress = jest.fn();
  await press({ children: 'Save', onPress, ...state });
  expect(onPress).not.toHaveBeenCalled();
  expect(steps).toEqual([]);
});

test('a screen reader hears which button is busy', () => {
  render(<Button inProgress>Save</Button>);
  expect(screen.getByLabelText('Save')).toBeTruthy();
});
