import { getItem, saveItem } from '#/core/deviceStorage';
import { forgetLatestRecipients, getLatestRecipients, saveLatestRecipient } from './latestRecipients';

test('who is chosen again keeps the place and gets the newer name, until the logout', async () => {
  const [ann, bo] = [
    { id: 1, name: 'Ann', email: 'ann@example.com' },
    { id: 2, name: 'Bo', email: 'bo@example.com' },
  ];
  await saveItem('latestRecipients', '{ broken');
  for (const chosen of [ann, bo, { ...ann, name: 'Anna' }]) await saveLatestRecipient(chosen);
  expect(await getLatestRecipients()).toEqual([{ ...ann, name: 'Anna' }, bo]);

  await forgetLatestRecipients();
  expect([await getItem('latestRecipients'), await getLatestRecipients()]).toEqual(['null', []]);
});
