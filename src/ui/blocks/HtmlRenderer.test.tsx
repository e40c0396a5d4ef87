import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, Platform, Text } from 'react-native';
import { GestureDetector, GestureHandlerRootView, type TapGesture } from 'react-native-gesture-handler';
import { ownLinks } from '#/core/links/ownLinks';
import { recordedLinks } from '#/platform/linkOpener/index.web';
import { InSheet, Touchable } from '../button/Touchable';
import { colors } from '../theme/theme';
import { HtmlRenderer } from './HtmlRenderer';

jest
  .spyOn(Image, 'getSize')
  .mockImplementation(((_uri: string, tell: (width: number, height: number) => void) => tell(200, 100)) as never);

/** Long enough after the last press for another one to be meant for what is there. */
let now = Date.now();
const wait = () => void jest.spyOn(Date, 'now').mockReturnValue((now += 10_000));
beforeEach(wait);

/** The texts on screen, each with what stands in its line. */
function textsOf(html: string) {
  render(<HtmlRenderer payload={html} />);
  const textOf = (node: unknown): string =>
    typeof node === 'string' ? node : ((node as { children?: unknown[] })?.children ?? []).map(textOf).join('');
  return screen
    .UNSAFE_getAllByType(Text)
    .filter(({ parent }) => !within(parent))
    .map(textOf);
}

const within = (node: { type: unknown; parent: unknown } | null): boolean =>
  Boolean(node && (node.type === Text || within(node.parent as never)));

test.each([
  ['white space', '<p>Sort  your\n <b>cans </b> <i>well</i> </p>\n<p> today</p>', ['Sort your cans well ', 'today']],
  ['breaks', 'one<br> two', ['one\ntwo']],
  ['characters', 'Tom &amp; Jerry&nbsp;&lt;3', ['Tom & Jerry\u00a0<3']],
  ['lists', '<ol><li>a<li><p>b</p></ol><ul><li>c</li></ul>', ['1.', 'a', '2.', 'b', '•', 'c']],
  ['a list in a list', '<ol start="4"><li>a</li><ul><li>b</li></ul><li>c</li></ol>', ['4.', 'a', '•', 'b', '5.', 'c']],
  ['deep styles', `${'<b>'.repeat(6000)}a<script>b</script><br>c`, ['a\nc']],
  ['deep blocks', `${'<div>'.repeat(3000)}<p>a</p><p>b</p>`, ['a\nb\n']],
  ['a text that was cut', '<div><p>Read <b>mo...', ['Read mo...']],
  ['code', '<style>p{}</style>a<script>alert(1)</script><iframe src="x">b</iframe><svg><title>c</title></svg>', ['a']],
])('%s', (_what, html, texts) => {
  expect(textsOf(html)).toEqual(texts);
});

test('links lead out of the app or to its screens, and others that could reach into it are plain text', async () => {
  render(
    <HtmlRenderer payload='<a href="https://a.test/x">good</a> <a href="gettobrin://coupons">own</a> <a href=" javascript:alert(1)">bad</a>' />,
  );
  const follow = jest.spyOn(ownLinks, 'follow').mockReturnValue(true);
  const preventDefault = jest.fn();
  await act(async () => {
    fireEvent.press(screen.getByText('good'), { preventDefault });
    fireEvent.press(screen.getByText('own'), { preventDefault });
    fireEvent.press(screen.getByText('bad'), { preventDefault });
  });
  expect(recordedLinks).toEqual([['open', 'https://a.test/x']]);
  expect(follow.mock.calls).toEqual([['gettobrin://coupons']]);
  expect(preventDefault).toHaveBeenCalledTimes(2); // or a browser's page would follow the link too
  expect(screen.getAllByRole('link')).toHaveLength(2);
  expect(screen.getByText('bad')).not.toHaveStyle({ color: colors.TEXT_GREEN });
});

test.each([
  ['words', '<a href="https://a.test/late">more</a>'],
  ['a block', '<a href="https://a.test/late"><p>more</p></a>'],
])('the second half of a double tap follows no link of %s that has just come', async (_what, html) => {
  recordedLinks.length = 0;
  const preventDefault = jest.fn();
  const nativeEvent = { pageX: 50, pageY: 100 };
  const onNext = jest.fn();
  render(<Touchable aria-label="Next" onPress={onNext} />);
  wait();
  fireEvent.press(screen.getByLabelText('Next'), { nativeEvent });
  expect(onNext).toHaveBeenCalled();
  render(<HtmlRenderer payload={html} />);
  await act(async () => void fireEvent.press(screen.getByText('more'), { nativeEvent, preventDefault }));
  expect(recordedLinks).toEqual([]);
  expect(preventDefault).toHaveBeenCalledTimes(1); // or a browser's page would follow it
});

test('a linked picture in a sheet of an Android phone, whose presses are bare places, leads out too', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  recordedLinks.length = 0;
  render(
    <InSheet value>
      <HtmlRenderer payload='<a href="https://a.test/x"><img src="https://a.test/x.png"></a>' />
    </InSheet>,
    { wrapper: GestureHandlerRootView },
  );
  wait();
  const { handlers } = screen.UNSAFE_getByType(GestureDetector).props.gesture as TapGesture;
  await act(async () => handlers.onEnd!({ absoluteX: 50, absoluteY: 700 } as never, true));
  expect(recordedLinks).toEqual([['open', 'https://a.test/x']]);
});

test("pictures keep their proportions, and none comes from the phone's files", async () => {
  render(<HtmlRenderer payload='<p>a<img src="https://a.test/x.png" alt="Cans"></p><img src="file:///x.png">' />);
  expect(screen.UNSAFE_getAllByType(Image)).toHaveLength(1);
  expect(screen.UNSAFE_getByProps({ accessibilityLabel: 'Cans', aspectRatio: 2 })).toBeTruthy();
});

test("a text's own size, background and line, and a picture's width, are drawn", () => {
  render(
    <HtmlRenderer payload='<p style="font-size:15pt"><i style="font-size:50%;background:url(x) #ff0;text-decoration:line-through">a</i></p><img width="40" height="20" alt="Can" src="data:image/png;base64,AA">' />,
  );
  expect(screen.getByText('a')).toHaveStyle({
    fontSize: 10,
    backgroundColor: '#ff0',
    textDecorationLine: 'line-through',
  });
  expect(screen.UNSAFE_getByProps({ aspectRatio: 2 }).props.style).toContainEqual({ width: 40 });
});
