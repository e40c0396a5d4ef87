import { deviceStore, keyValueStore } from './index';

test('the two stores keep their texts apart, and a deleted one is gone', () => {
  keyValueStore.set('token', 'of the app');
  deviceStore.set('token', 'of the phone');
  keyValueStore.delete('token');
  expect(keyValueStore.get('token')).toBeUndefined();
  expect(deviceStore.get('token')).toBe('of the phone');
});

test('a write that fails is heard of, and the old text stays', () => {
  keyValueStore.set('root', 'old');
  const write = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('Quota exceeded');
  });
  expect(() => keyValueStore.set('root', 'new')).toThrow('Quota exceeded');
  write.mockRestore();
  expect(keyValueStore.get('root')).toBe('old');
});
