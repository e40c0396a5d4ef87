import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { AppActions } from '#/core/app/appSlice';
import type { ContentCard } from '#/platform/marketing';
import { SafeAreaProvider } from '#/platform/safeArea';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { FullScreenContentCard } from './FullScreenContentCard';
import { SheetHost } from '../sheet/SheetHost';

const page = (number: number, extras: Record<string, string> = {}, image?: string): ContentCard =>
  ({
    id: `page ${number}`,
    image,
    extras: {
      CURRENT_PAGE: `${number}`,
      TOTAL_PAGES: '10',
      POSITIVE_BUTTON_TEXT: `Leave ${number}`,
      POSITIVE_BUTTON_TYPE: 'next',
      ...extras,
    },
  }) as Partial<ContentCard> as ContentCard;

const steps: unknown[] = [];
beforeEach(() => void steps.splice(0));

function show(...cards: ContentCard[]) {
  const store = makeStore();
  jest.spyOn(store, 'dispatch').mockImplementation((action) => steps.push(action) as never);
  renderIn(
    store,
    <SafeAreaProvider>
      <SheetHost>
        <FullScreenContentCard
          isVisible
          sortCampaignCards={cards}
          mixpanelEventObj={({ id }) => steps.push(id)}
          onCloseButtonPress={() => steps.push('closed')}
        />
      </SheetHost>
    </SafeAreaProvider>,
  );
}

/** A press comes after the user has had time to see the page, unless it is the second half of a double tap. */
let now = Date.now();
async function press(name: string, pause = 2000) {
  jest.setSystemTime((now += pause));
  const nativeEvent = { pageX: 50, pageY: 700 };
  await act(async () => fireEvent.press(screen.getByRole('button', { name }), { nativeEvent }));
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a campaign goes from page to page, and closes when there is no further one', async () => {
  show(page(9), page(10));
  await press('Leave 9');
  await press('Leave 10');
  expect(steps).toEqual(['page 9', 'page 10', 'closed']);
});

test('a double tap turns one page, whatever the next has in its place', async () => {
  show(page(1), page(2, { CLOSE_BUTTON_TEXT: 'Not now' }), page(3));
  await press('Leave 1');
  await press('Not now', 200);
  await press('Leave 2', 100);
  expect(steps).toEqual(['page 1', 'page 2']);
  await press('Leave 2');
  expect(steps).toEqual(['page 1', 'page 2', 'page 3']);
});

test('a campaign that names more pages than there are closes after the last', async () => {
  show(page(1));
  await press('Leave 1');
  expect(steps).toEqual(['page 1', 'closed']);
});

test('a card that names no button gets one to close it', async () => {
  show(page(1, { POSITIVE_BUTTON_TEXT: '' }));
  await press('Close');
  expect(steps).toEqual(['page 1', 'closed']);
});

test('a link opens before the window closes; the close button only closes', async () => {
  const extras = { POSITIVE_BUTTON_ACTION: 'Voucher', POSITIVE_BUTTON_NAVIGATION_ID: '7', CLOSE_BUTTON_TEXT: 'Later' };
  show(page(1, { POSITIVE_BUTTON_TYPE: 'navigation', ...extras }));
  await press('Later');
  await press('Leave 1');
  const link = AppActions.handleNavigation({ action: 'navigation', route: 'Voucher', value: '7' });
  expect(steps).toEqual(['page 1', 'closed', link, 'closed']);
});

test.each([
  ['https://a/b.png', undefined, 'https://a/b.png'],
  ['https://a/b.svg', 'https://a/c.png', 'https://a/c.png'],
  ['https://a/b.svg?x', 'https://a/c.svg', null],
])('of the pictures %p and %p a page measures %p', (image, photo, measured) => {
  const getSize = jest.spyOn(Image, 'getSize').mockImplementation();
  show(page(1, photo ? { SECONDARY_IMAGE: photo } : {}, image));
  expect(getSize.mock.calls.map(([uri]) => uri)).toEqual(measured ? [measured] : []);
  getSize.mockRestore();
});
