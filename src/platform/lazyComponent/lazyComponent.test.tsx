import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyComponent } from './index';

const part = { Map: () => <Text>Map</Text> };
const Meanwhile = () => <Text>Meanwhile</Text>;

test('what is there already is drawn at once', () => {
  const Map = lazyComponent(() => Object.assign(Promise.resolve(part), { _result: part }), 'Map', Meanwhile);
  render(<Map />);
  expect(screen.getByText('Map')).toBeOnTheScreen();
});

test('what has yet to come is drawn when it has', async () => {
  let arrive = (_part: typeof part) => {};
  const Map = lazyComponent(() => new Promise<typeof part>((resolve) => (arrive = resolve)), 'Map', Meanwhile);
  render(<Map />);
  expect(screen.getByText('Meanwhile')).toBeOnTheScreen();
  await act(async () => arrive(part));
  expect(screen.getByText('Map')).toBeOnTheScreen();
});
