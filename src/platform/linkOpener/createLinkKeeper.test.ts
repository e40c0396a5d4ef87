import { createLinkKeeper } from './createLinkKeeper';

const INVITATION = { url: 'gettobrin://group?code=1' };
const OTHER = { url: 'gettobrin://history' };

afterEach(() => jest.restoreAllMocks());

test('a link is worth following for a day, however often the app starts meanwhile', () => {
  const now = jest.spyOn(Date, 'now');
  let stored: string | undefined;
  const keeper = createLinkKeeper(
    () => stored,
    (text) => void (stored = text),
  );
  const keptAfter = (hours: number) => {
    now.mockReturnValue(hours * 3_600_000);
    return keeper.keptLinks();
  };
  expect(keptAfter(0)).toEqual([]);
  keeper.keepLinks([INVITATION]);
  expect(keptAfter(20)).toEqual([INVITATION.url]);
  keeper.keepLinks([INVITATION, OTHER]);
  expect(keptAfter(25)).toEqual([OTHER.url]);
});

test.each(['gettobrin://bag', 'null', '[', undefined])('of the text %p no link is read', (stored) => {
  expect(createLinkKeeper(() => stored, jest.fn()).keptLinks()).toEqual([]);
});

test('a phone without room goes on', () => {
  const full = () => {
    throw new Error('No space left on device');
  };
  expect(() => createLinkKeeper(() => undefined, full).keepLinks([INVITATION])).not.toThrow();
});
