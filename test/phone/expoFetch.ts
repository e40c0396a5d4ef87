import { createFetchModule } from '../../phones/native/fetch';
import { send } from '../../phones/send';

/** Gives a test file the `fetch` and the `FormData` of a phone: their own code, over a native module made of Node. */
export function installExpoFetch() {
  const ExpoFetchModule = createFetchModule(send, (bytes) => Buffer.from(bytes).toString());
  jest.doMock('expo/src/winter/fetch/ExpoFetchModule', () => ({ ExpoFetchModule }));
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  Object.assign(globalThis, {
    fetch: jest.requireActual('expo/src/winter/fetch/fetch').fetch,
    FormData: installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default),
  });
}
