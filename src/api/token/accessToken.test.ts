import { TokenHolder } from './accessToken';

test('a renewal that hangs holds calls up for ten seconds, and no later ones', async () => {
  jest.useFakeTimers();
  const holder = new TokenHolder();
  holder.value = 'old';
  const end = holder.beginRenewal();
  const send = jest.fn(async () => 'answer');
  const call = holder.forCall().withToken(send);
  await jest.advanceTimersByTimeAsync(9_900);
  expect(send).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  expect([await call, await holder.forCall().withToken(send)]).toEqual(['answer', 'answer']);

  // It may still bring a token.
  holder.value = 'new';
  end();
  expect([holder.renewal, holder.forCall().authorization]).toEqual([undefined, 'new']);
  jest.useRealTimers();
});
