import { network, simulateNetwork, type NetworkState } from './index';

const settle = () => new Promise((resolve) => setTimeout(resolve));

test('a subscriber hears the present state, then every change, until it leaves', async () => {
  const reports: NetworkState[] = [];
  const unsubscribe = network.subscribe((report) => reports.push(report));
  expect(reports).toEqual([]);
  await settle();
  dispatchEvent(new Event('offline'));
  simulateNetwork({ isInternetReachable: null });
  unsubscribe();
  dispatchEvent(new Event('online'));
  expect(reports.map(({ isInternetReachable }) => isInternetReachable)).toEqual([true, false, null]);
  expect(await network.ask()).toMatchObject({ isConnected: true, isInternetReachable: true });
});

test('who leaves at once hears nothing', async () => {
  const listener = jest.fn();
  network.subscribe(listener)();
  await settle();
  expect(listener).not.toHaveBeenCalled();
});
