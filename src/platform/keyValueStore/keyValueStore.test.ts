import { deviceStore, snapshotStore } from './index';

test('the two stores keep their texts apart, and a deleted one is gone', () => {
  snapshotStore.set('token', 'of the app');
  deviceStore.set('token', 'of the phone');
  snapshotStore.delete('token');
  expect(snapshotStore.get('token')).toBeUndefined();
  expect(deviceStore.get('token')).toBe('of the phone');
});

test('a write that fails is heard of, and the old text stays', () => {
  snapshotStore.set('root', 'old');
  const write = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('Quota exceeded');
  });
  expect(() => snapshotStore.set('root', 'new')).toThrow('Quota exceeded');
  write.mockRestore();
  expect(snapshotStore.get('root')).toBe('old');
});
