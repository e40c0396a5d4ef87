import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { cloneElement, useState, type ReactElement } from 'react';
import { Text } from 'react-native';
import { TextLink } from '../text/TextLink';
import { Pressable } from './Pressable';
import { Touchable } from './Touchable';

/** No test's first tap is the second half of the last one's. */
let begin = Date.now();
beforeEach(() => jest.useFakeTimers({ now: (begin += 10_000) }));
afterEach(() => jest.useRealTimers());

/** Nobody presses what they haven't seen yet. */
function show(shown: ReactElement) {
  render(shown);
  jest.advanceTimersByTime(1000);
}

const tap = (name: string, pageY = 100) =>
  fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 50, pageY } });

function Steps({ onLogin }: { onLogin: () => void }) {
  const [isNext, setIsNext] = useState(false);
  return (
    <Touchable key={String(isNext)} onPress={isNext ? onLogin : () => setIsNext(true)}>
      <Text>{isNext ? 'Log in' : 'Continue'}</Text>
    </Touchable>
  );
}

test('the second half of a double tap doesn’t press what has taken the button’s place', () => {
  const onLogin = jest.fn();
  show(<Steps onLogin={onLogin} />);
  tap('Continue');
  jest.advanceTimersByTime(180);
  tap('Log in');
  expect(onLogin).not.toHaveBeenCalled();
  jest.advanceTimersByTime(300);
  tap('Log in');
  expect(onLogin).toHaveBeenCalledTimes(1);
});

test.each([
  ['before the next button has been seen', 100, 0],
  ['once it has been seen', 500, 1],
])('who presses again while an answer is slow, and %s', async (_case, pause, presses) => {
  const onPay = jest.fn();
  function Slow() {
    const [isNext, setIsNext] = useState(false);
    const goOn = () => new Promise((done) => setTimeout(done, 3000)).then(() => setIsNext(true));
    return (
      <Touchable key={String(isNext)} onPress={isNext ? onPay : goOn}>
        <Text>{isNext ? 'Pay' : 'Continue'}</Text>
      </Touchable>
    );
  }
  show(<Slow />);
  tap('Continue');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  jest.advanceTimersByTime(pause);
  tap('Pay');
  expect(onPay).toHaveBeenCalledTimes(presses);
});

async function openReceipt(onClose: () => void, press = tap) {
  function Receipt() {
    const [isOpen, setIsOpen] = useState(false);
    const dropOff = () => new Promise((done) => setTimeout(done, 600)).then(() => setIsOpen(true));
    return (
      <Touchable key={String(isOpen)} isIrreversible={isOpen} onPress={isOpen ? onClose : dropOff}>
        <Text>{isOpen ? 'Close' : 'Continue'}</Text>
      </Touchable>
    );
  }
  show(<Receipt />);
  press('Continue');
  await act(() => jest.advanceTimersByTimeAsync(600));
}

test.each([
  ['slowly and twice', 600, 100, 0],
  ['elsewhere', 600, 160, 1],
  ['after a look at it', 900, 100, 1],
])('what can’t be opened again is left by who presses %s', async (_case, pause, pageY, presses) => {
  const onClose = jest.fn();
  await openReceipt(onClose);
  jest.advanceTimersByTime(pause);
  tap('Close', pageY);
  expect(onClose).toHaveBeenCalledTimes(presses);
  jest.advanceTimersByTime(500);
  tap('Close', pageY); // whoever goes on pressing it means it
  expect(onClose).toHaveBeenCalledTimes(presses + 1);
});

test('a slow second press that comes twice is still not meant for what can’t be opened again', async () => {
  const onClose = jest.fn();
  await openReceipt(onClose);
  jest.advanceTimersByTime(700);
  tap('Close');
  jest.advanceTimersByTime(180);
  tap('Close');
  expect(onClose).not.toHaveBeenCalled();
});

test('a slow second press is told from others also after the browser’s own clock has slept', async () => {
  const onClose = jest.fn();
  const press = (name: string) =>
    fireEvent.press(screen.getByText(name), {
      nativeEvent: { pageX: 50, pageY: 100, detail: 1, timeStamp: performance.now() },
    });
  jest.setSystemTime(Date.now() + 60_000); // `performance.now()` stands still meanwhile
  await openReceipt(onClose, press);
  jest.advanceTimersByTime(700);
  press('Close');
  expect(onClose).not.toHaveBeenCalled();
});

test('two taps of one moment are a double one, whichever a browser’s clock says came first', () => {
  const onLogin = jest.fn();
  const tapAt = (name: string, timeStamp: number) =>
    fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 50, pageY: 100, detail: 1, timeStamp } });
  show(<Steps onLogin={onLogin} />);
  const now = performance.now();
  jest.advanceTimersByTime(500);
  tapAt('Continue', now + 500);
  tapAt('Log in', now + 499.5);
  expect(onLogin).not.toHaveBeenCalled();
});

test('a press that a browser has kept waiting while it drew isn’t meant for what can’t be opened again', async () => {
  const onClose = jest.fn();
  const press = (name: string, waited = 0) =>
    fireEvent.press(screen.getByText(name), {
      nativeEvent: { pageX: 50, pageY: 100, detail: 1, timeStamp: performance.now() - waited },
    });
  await openReceipt(onClose, press);
  jest.advanceTimersByTime(50);
  press('Close', 100);
  expect(onClose).not.toHaveBeenCalled();
});

test.each([
  ['a mouse, which clicks twice', { pointerType: 'mouse', detail: 2 }, 0],
  ['a mouse, which clicks once more', { pointerType: 'mouse', detail: 1 }, 1],
  ['a finger', { pointerType: 'touch', detail: 2 }, 0],
  ['a finger whose taps it doesn’t count', { pointerType: 'touch', detail: 1 }, 0],
  ['a finger that it takes for nothing special', { detail: 1 }, 0],
  ['a key', { pointerType: '', detail: 0 }, 1],
])('a browser tells of %s', (_case, facts, presses) => {
  const onLogin = jest.fn();
  const press = (name: string, detail = facts.detail) =>
    fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 50, pageY: 100, ...facts, detail } });
  show(<Steps onLogin={onLogin} />);
  press('Continue', Math.min(facts.detail, 1));
  press('Log in');
  expect(onLogin).toHaveBeenCalledTimes(presses);
});

test.each([
  ['a mouse', { pointerType: 'mouse' }],
  ['a finger', { pointerType: 'touch' }],
])('who goes on clicking with %s gets past a new button, though a browser counts one series', (_case, facts) => {
  const onLogin = jest.fn();
  const tapAgain = (detail: number) => {
    const name = screen.queryByText('Continue') ? 'Continue' : 'Log in';
    fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 50, pageY: 100, ...facts, detail } });
    jest.advanceTimersByTime(300);
  };
  show(<Steps onLogin={onLogin} />);
  [1, 2].forEach(tapAgain);
  expect(onLogin).not.toHaveBeenCalled();
  tapAgain(3);
  expect(onLogin).toHaveBeenCalledTimes(1);
});

test.each<[string, (isOn: boolean, toggle: () => void) => ReactElement]>([
  ['a name', (isOn, toggle) => <Touchable accessibilityLabel={isOn ? 'Unlike' : 'Like'} onPress={toggle} />],
  ['a web name', (isOn, toggle) => <Touchable aria-label={isOn ? 'Hide' : 'Show'} onPress={toggle} />],
  ['a tick', (isOn, toggle) => <Touchable role="checkbox" aria-checked={isOn} onPress={toggle} />],
  ['what it is about', (isOn, toggle) => <Touchable about={Number(isOn)} onPress={toggle} />],
  ['what it opens', (isOn, toggle) => <Touchable aria-expanded={isOn} onPress={toggle} />],
  ['the box that it lies around', (isOn, toggle) => <Pressable isOn={isOn} onPress={toggle} />],
])('the second half of a double tap doesn’t take back what the first has done to %s', (_case, draw) => {
  function Toggle() {
    const [isOn, setIsOn] = useState(false);
    return cloneElement(
      draw(isOn, () => setIsOn(!isOn)),
      undefined,
      <Text>{isOn ? 'on' : 'off'}</Text>,
    );
  }
  show(<Toggle />);
  tap('off');
  jest.advanceTimersByTime(180);
  tap('on');
  jest.advanceTimersByTime(1000);
  tap('on');
  expect(screen.getByText('off')).toBeTruthy();
});

test('the first half of a double tap may come from a map’s marker, which doesn’t say where it is', () => {
  const onLogin = jest.fn();
  show(<Steps onLogin={onLogin} />);
  fireEvent.press(screen.getByText('Continue'));
  tap('Log in');
  expect(onLogin).not.toHaveBeenCalled();
});

test('quick taps elsewhere, and on the same button, all count', () => {
  const onMore = jest.fn();
  const onLess = jest.fn();
  show(
    <>
      <Touchable onPress={onMore}>
        <Text>+</Text>
      </Touchable>
      <Touchable onPress={onLess}>
        <Text>-</Text>
      </Touchable>
    </>,
  );
  tap('+');
  tap('+');
  tap('-', 160);
  expect([onMore, onLess].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});

test.each<[string, (onOpen: () => void) => ReactElement]>([
  ['a line', (onOpen) => <Touchable role="link" onPress={onOpen} />],
  ['words of a text', (onOpen) => <TextLink onPress={onOpen} />],
])('a double tap on %s that leads away opens one page, and who comes back can open it again', (_case, draw) => {
  const onOpen = jest.fn();
  show(cloneElement(draw(onOpen), undefined, <Text>Terms</Text>));
  tap('Terms');
  jest.advanceTimersByTime(180);
  tap('Terms');
  expect(onOpen).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  tap('Terms');
  expect(onOpen).toHaveBeenCalledTimes(2);
});

test('a button takes no press while its handler runs, and is free after a failure too', async () => {
  let end: (failure: Error) => void = () => {};
  const onPress = jest.fn(() => new Promise<void>((_resolve, reject) => (end = reject)).catch(() => undefined));
  show(
    <Touchable onPress={onPress}>
      <Text>Save</Text>
    </Touchable>,
  );
  tap('Save');
  tap('Save');
  expect(onPress).toHaveBeenCalledTimes(1);
  await act(async () => end(new Error('no')));
  tap('Save');
  expect(onPress).toHaveBeenCalledTimes(2);
});
