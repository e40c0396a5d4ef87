import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundary } from '../ErrorBoundary';
import { lazyComponent } from './index';

const part = { Map: () => <Text>Map</Text> };
const Meanwhile = () => <Text>Meanwhile</Text>;

test('what was loaded ahead is drawn at once', async () => {
  const Map = lazyComponent(async () => part, 'Map', Meanwhile);
  await Map.load();
  render(<Map />);
  expect(screen.getByText('Map')).toBeOnTheScreen();
});

test('what has yet to come is drawn when it has, however often it gets lost on the way', async () => {
  jest.useFakeTimers();
  let losses = 8;
  const lost = Object.assign(new Error('No script'), { name: 'AsyncRequireError' });
  const Map = lazyComponent(() => (losses-- ? Promise.reject(lost) : Promise.resolve(part)), 'Map', Meanwhile);
  render(<Map />);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText('Meanwhile')).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(200_000));
  expect(screen.getByText('Map')).toBeOnTheScreen();
  jest.useRealTimers();
});

test('a module that fails when it runs is a crash', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Map = lazyComponent<'Map', typeof part>(() => Promise.reject(new TypeError('Broken')), 'Map', Meanwhile);
  render(
    <ErrorBoundary FallbackComponent={({ error }) => <Text>{error.message}</Text>}>
      <Map />
    </ErrorBoundary>,
  );
  expect(await screen.findByText('Broken')).toBeOnTheScreen();
});
