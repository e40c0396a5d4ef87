import { act, render, screen } from '@testing-library/react-native';
import { Suspense } from 'react';
import { Text, View } from 'react-native';
import { lazyComponent } from './lazyComponent';

const part = { Map: () => <Text>Map</Text> };

const draw = (load: () => Promise<typeof part>) => {
  const Map = lazyComponent(load, 'Map');
  render(
    <View>
      <Suspense fallback={<Text>Nothing</Text>}>
        <Map />
      </Suspense>
    </View>,
  );
};

test('what is there already is drawn without an empty frame before it', () => {
  draw(() => Object.assign(Promise.resolve(part), { _result: part }));
  expect(screen.getByText('Map')).toBeOnTheScreen();
});

test('what has yet to come is drawn when it has', async () => {
  let arrive = (_part: typeof part) => {};
  draw(() => new Promise((resolve) => (arrive = resolve)));
  expect(screen.getByText('Nothing')).toBeOnTheScreen();
  await act(async () => arrive(part));
  expect(screen.getByText('Map')).toBeOnTheScreen();
});
