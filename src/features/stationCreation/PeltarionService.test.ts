import { PeltarionService } from './PeltarionService';

const check = () => PeltarionService.checkImage({ base64: 'AAAA' });
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ['a failure', '{"results":[]}', 500],
  ['an empty record', '{}', 200],
  ['no JSON', '', 200],
])('%s is no verdict', async (_case, body, status) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));
  await expect(check()).rejects.not.toHaveProperty('errno');
});

test('a silent classifier is given up after ten seconds', async () => {
  jest.useFakeTimers();
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_address, request) => new Promise((_resolve, reject) => request?.signal?.addEventListener('abort', reject)),
    );
  const outcome = check().catch((failure: unknown) => failure);
  jest.advanceTimersByTime(10000);
  expect(await outcome).toHaveProperty('errno', 'ETIME');
});
