import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SnapScroll } from '#/platform/snapScroll';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { NO_REWARD } from '../../cardReward';
import { CardDeck } from './CardDeck';

const card = (id: string) => ({
  ...{ id, type: 'level', subtitle: '', title: id, visible: true },
  reward: { ...NO_REWARD, showTreasure: false, isAvailable: false },
});
const CARDS = ['first', 'second', 'third'].map(card);

function Stage() {
  const [cards, setCards] = useState(CARDS);
  const remove = ({ id }: { id: string }) => setCards((left) => left.filter((one) => one.id !== id));
  return cards.length ? <CardDeck isVisible cards={cards} onRemove={remove} /> : null;
}

const left = () => screen.queryAllByText(/^(first|second|third)$/).map(({ props }) => props.children);
const swipeTo = (page: number) => act(() => screen.UNSAFE_getByType(SnapScroll).props.onMove?.(page));

async function press(name: string) {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000 * (4 - left().length)); // no double tap
  await act(async () => void fireEvent.press(screen.getByRole('button', { name })));
  clock.mockRestore();
}

test.each<[string, (number | 'Next' | 'Close')[], string[]]>([
  ['goes through them', ['Next', 'Next'], ['third']],
  ['has swiped to the last', [2, 'Close'], []],
  ['has swiped to the last and back', [2, 0, 'Next'], ['second', 'third']],
  ['has left one out', [1, 'Next'], ['first', 'third']],
  ['closes the last after that', [1, 'Next', 'Close'], []],
])('who %s sees no card twice', async (_who, steps, expected) => {
  await showSheet(<Stage />, makeStore());
  for (const step of steps) await (typeof step === 'number' ? swipeTo(step) : press(step));
  expect(left()).toEqual(expected);
});

test.each([
  [3, ['second', 'third']],
  [2, ['third']],
])('a double tap with %i cards left leaves the next one to be seen', async (count, expected) => {
  await showSheet(<Stage />, makeStore());
  if (count < CARDS.length) await press('Next');
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  const nativeEvent = { pageX: 50, pageY: 700 };
  const tap = async () => act(async () => void fireEvent.press(screen.getByText(/^(Next|Close)$/), { nativeEvent }));
  await tap();
  await tap();
  clock.mockRestore();
  expect(left()).toEqual(expected);
});

test.each([
  ['until it is over', 60_000, 1],
  ['no longer once it is over', -60_000, 0],
])('the last day to open a chest shows %s', async (_when, left, lines) => {
  const expireDate = new Date(Date.now() + left).toISOString();
  const cards = [{ ...card('mission'), reward: { ...NO_REWARD, showTreasure: true, isAvailable: true, expireDate } }];
  await showSheet(<CardDeck isVisible cards={cards} onRemove={jest.fn()} />, makeStore());
  expect(screen.queryAllByText(/to open the treasure/)).toHaveLength(lines);
});
