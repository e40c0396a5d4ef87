import type { Phone } from '../../phones/native/answers';
import { createFetch } from '../../phones/native/fetch';
import { send } from '../../phones/send';

/** Gives a test file the `fetch` and the `FormData` of a phone: their own code, over a native module made of Node. */
export function installExpoFetch() {
  const phone = { platform: 'ios' } as Phone;
  const { modules } = createFetch({ phone, send, decode: (bytes) => Buffer.from(bytes).toString() });
  jest.doMock('expo/src/winter/fetch/ExpoFetchModule', () => modules);
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  Object.assign(globalThis, {
    fetch: jest.requireActual('expo/src/winter/fetch/fetch').fetch,
    FormData: installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default),
  });
}
