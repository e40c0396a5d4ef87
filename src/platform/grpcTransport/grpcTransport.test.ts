import { DeviceEventEmitter, NativeModules } from 'react-native';
import type * as phoneHalf from './index.native';
import type { GrpcAnswer } from './types';

/** The package's own code runs; only the phone below it is played here. */
const phone = {
  setHost: jest.fn(),
  setInsecure: jest.fn(),
  serverStreamingCall: jest.fn(),
  cancelGrpcCall: jest.fn(),
  addListener: jest.fn(),
  removeListeners: jest.fn(),
};

test('on a phone a call brings its headers, its messages and one end', async () => {
  NativeModules.Grpc = phone;
  const { startGrpcCall } = jest.requireActual<typeof phoneHalf>('./index.native');
  const told: unknown[] = [];
  const answer: GrpcAnswer = {
    onHeaders: (headers) => told.push(headers),
    onMessage: (message) => told.push([...message]),
    onEnd: (status, trailers) => told.push(status, trailers),
  };
  const start = () => {
    const connection = new AbortController();
    const call = { host: 'grpc.example.com:443', secure: true, path: '/a.B/C', metadata: { language: 'en' } };
    startGrpcCall({ ...call, request: new Uint8Array([1, 2]), signal: connection.signal }, answer);
    const id = phone.serverStreamingCall.mock.lastCall[0] as number;
    const emit = async (type: string, event: object) => {
      DeviceEventEmitter.emit('grpc-call', { id, type, ...event });
      await new Promise(setImmediate);
    };
    return { connection, id, emit };
  };

  const { emit } = start();
  expect(phone.setHost).toHaveBeenCalledWith('grpc.example.com:443');
  expect(phone.setInsecure).toHaveBeenCalledWith(false);
  expect(phone.serverStreamingCall).toHaveBeenCalledWith(
    expect.any(Number),
    '/a.B/C',
    { data: 'AQI=' },
    { language: 'en' },
  );
  await emit('headers', { payload: { a: '1' } });
  await emit('response', { payload: 'Aw==' });
  await emit('response', { payload: '' });
  await emit('trailers', { payload: { b: '2' } });
  expect(told.splice(0)).toEqual([{ a: '1' }, [3], [], { code: 0, detail: 'OK' }, { b: '2' }]);

  await start().emit('error', { error: 'NOT_FOUND: pictures/1', code: 5 });
  expect(told.splice(0)).toEqual([{ code: 5, detail: 'NOT_FOUND: pictures/1' }, {}]);

  const { connection, id } = start();
  connection.abort();
  expect(phone.cancelGrpcCall).toHaveBeenCalledWith(id);
});
