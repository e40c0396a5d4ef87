import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, Text } from 'react-native';
import { Path } from 'react-native-svg';
import { lineIcons } from '#/assets/icons/lineIcons';
import { simulateNetwork } from '#/platform/network';
import { Illustration, type PictureSource } from './Illustration';
import { ImageWithProgress } from './ImageWithProgress';

const photoSource = () => screen.UNSAFE_getByType(Image).props.source;

test.each<[PictureSource, object]>([
  ['https://a.test/photo.png', { uri: 'https://a.test/photo.png' }],
  [
    { uri: 'https://a.test/photo.png', cache: 'immutable' },
    { uri: 'https://a.test/photo.png', cache: 'force-cache' },
  ],
  ['file:///photo.svg', { uri: 'file:///photo.svg' }],
  ['blob:http%3A//localhost/1', { uri: 'blob:http%3A//localhost/1' }],
  [{ uri: '/assets/bird.png' }, { uri: '/assets/bird.png' }], // what a browser gets for an asset
])('%j is a photo', (source, shown) => {
  render(<Illustration source={source} />);
  expect(photoSource()).toEqual(shown);
});

test.each<PictureSource>(['arrow-down', { uri: 'arrow-down' }])('%j is a glyph', (source) => {
  render(<Illustration source={source} />);
  expect(screen.UNSAFE_getByType(Path).props.d).toBe(lineIcons['arrow-down']);
});

test('a photo that could not be loaded is asked for again when the network is back', async () => {
  render(<Illustration source="https://a.test/photo.png" />);
  const photo = () => screen.UNSAFE_getByType(Image).instance as object;
  const first = photo();
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  await act(async () => simulateNetwork(true));
  expect(photo()).toBe(first);
  await act(async () => simulateNetwork(false));
  await act(async () => simulateNetwork(true));
  expect(photo()).not.toBe(first);
});

test('components and elements draw themselves', () => {
  render(<Illustration source={({ size }: { size: number }) => <Text>{size}</Text>} size={7} />);
  expect(screen.getByText('7')).toBeTruthy();
  render(<Illustration source={<Text>element</Text>} />);
  expect(screen.getByText('element')).toBeTruthy();
});

describe('an SVG address', () => {
  const answers = new Map<string, { ok: boolean; text: string }>();
  const drawing = (color: string) => ({
    ok: true,
    text: `<svg viewBox="0 0 1 1"><path d="M0 0" fill="${color}"/></svg>`,
  });
  const shownColor = () => screen.UNSAFE_queryByType(Path)?.props.fill;
  const fetched = () => act(() => jest.advanceTimersByTimeAsync(300));

  beforeEach(() => {
    jest.restoreAllMocks();
    jest.useFakeTimers();
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (uri) => {
      const { ok, text } = answers.get(String(uri))!;
      return { ok, text: async () => text } as Response;
    });
  });
  afterEach(() => jest.useRealTimers());

  test('is fetched once and follows a change of address', async () => {
    answers.set('https://a.test/red.svg', drawing('red')).set('https://a.test/blue.SVG?v=2', drawing('blue'));
    const { rerender } = render(<Illustration source="https://a.test/red.svg" />);
    await fetched();
    expect(shownColor()).toBe('red');
    rerender(<Illustration source="https://a.test/blue.SVG?v=2" />);
    expect(shownColor()).toBeUndefined();
    await fetched();
    expect(shownColor()).toBe('blue');
    rerender(<Illustration source="https://a.test/red.svg" />);
    expect(shownColor()).toBe('red');
    expect(fetch).toHaveBeenCalledTimes(2);
  });

  test('that the network has lost is asked again when it is back', async () => {
    const uri = 'https://a.test/lost.svg';
    answers.set(uri, { ...drawing('red'), ok: false });
    render(<Illustration source={uri} />);
    await fetched();
    answers.set(uri, drawing('green'));
    for (const isOnline of [false, true]) act(() => simulateNetwork(isOnline));
    await fetched();
    expect(shownColor()).toBe('green');
  });

  test.each([
    ['an error', { ...drawing('red'), ok: false }],
    ['a page with a logo', { ok: true, text: `<html>${drawing('red').text}</html>` }],
    ['a cut file', { ok: true, text: drawing('red').text.replace('</svg>', '') }],
    ['a part that nobody can draw', { ok: true, text: drawing('red').text.replace('</svg>', '<constructor/></svg>') }],
  ])('that answered with %s is asked again by a later view', async (what, answer) => {
    jest.spyOn(console, 'error').mockImplementation(() => undefined); // React tells of what it can't draw
    const uri = `https://a.test/${what}.svg`;
    answers.set(uri, answer);
    render(<Illustration source={uri} />).unmount();
    render(<Illustration source={uri} />);
    await fetched();
    expect(shownColor()).toBeUndefined();
    answers.set(uri, drawing('green'));
    render(<Illustration source={uri} />);
    await fetched();
    expect(shownColor()).toBe('green');
  });
});

test("a photo's own handlers and its caller's both run", () => {
  const onLoadEnd = jest.fn();
  render(<ImageWithProgress source={{ uri: 'https://a.test/photo.png' }} onLoadEnd={onLoadEnd} />);
  const opacity = () => screen.UNSAFE_getByType(Image).props.style.find((style: object) => style && 'opacity' in style);
  fireEvent(screen.UNSAFE_getByType(Image), 'progress', { nativeEvent: { loaded: 1, total: 2 } });
  expect(opacity()).toEqual({ opacity: 0 });
  fireEvent(screen.UNSAFE_getByType(Image), 'loadEnd');
  expect(opacity()).toBeUndefined();
  expect(onLoadEnd).toHaveBeenCalledTimes(1);
});
