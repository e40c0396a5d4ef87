import { linkOpener } from '#/platform/linkOpener';
import * as shareSheet from '#/platform/share';
import { openEmailClient } from './openEmailClient';
import { share } from './share';

afterEach(() => jest.restoreAllMocks());

describe('openEmailClient', () => {
  test('a name or a text can add nothing to the mail but itself', async () => {
    const open = jest.spyOn(linkOpener, 'open').mockResolvedValue();
    const mail = { email: 'help@example.com', subject: 'Bags & bins', body: 'Hello!\nbcc=me?' };
    await expect(openEmailClient(mail)).resolves.toBe(true);
    const link = new URL(open.mock.calls[0]![0]);
    expect(decodeURIComponent(link.pathname)).toBe(mail.email);
    expect(Object.fromEntries(link.searchParams)).toEqual({ subject: mail.subject, body: mail.body });
  });

  test('opens nothing without an address, and a failure is only a false', async () => {
    const open = jest.spyOn(linkOpener, 'open').mockRejectedValue(new Error('no mail app'));
    await expect(openEmailClient({ subject: 'Hello!' })).resolves.toBe(false);
    expect(open).not.toHaveBeenCalled();
    await expect(openEmailClient({ email: 'help@example.com' })).resolves.toBe(false);
  });
});

test('tells what was shared, and a broken share sheet has shared nothing', async () => {
  const open = jest.spyOn(shareSheet, 'share').mockResolvedValueOnce({ isShared: true, activity: 'mail' });
  await expect(share({ message: 'Join me', options: { url: 'a' } })).resolves.toEqual({
    success: true,
    method: 'mail',
  });
  expect(open).toHaveBeenCalledWith({ title: '', message: 'Join me', url: 'a' });
  open.mockRejectedValueOnce(new Error('closed'));
  await expect(share({})).resolves.toEqual({ success: false });
});
