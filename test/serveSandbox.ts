import { LOCAL_SERVER } from '#/core/config/settings';
import { startSandbox, type RunningSandbox } from '#sandbox/server';

/** A sandbox for the tests of a file, as new before each. The app finds it where it looks for the service. */
export function serveSandbox() {
  const sandbox = {} as RunningSandbox;
  const { fetch } = globalThis;
  globalThis.fetch = (address, options) =>
    fetch(String(address).replace(`${LOCAL_SERVER}/`, `${sandbox.url}/`), options);
  beforeAll(async () => void Object.assign(sandbox, await startSandbox()));
  beforeEach(() => sandbox.steer.reset());
  afterAll(() => sandbox.stop());
  return sandbox;
}
