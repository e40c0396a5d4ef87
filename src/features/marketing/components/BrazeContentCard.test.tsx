import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { simulateContentCards } from '#/platform/marketing/index.web';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { BrazeContentCard } from './BrazeContentCard';

const card = (id: string, title?: string) => ({
  id,
  title,
  image: `https://pictures.test/${id}.png`,
  dismissible: true,
  extras: { HERE: 'yes' },
});

test('a card whose picture is lost stays only for its texts', async () => {
  const store = makeStore();
  simulateContentCards([card('banner'), card('offer', 'Film night')]);
  renderScreen(store, <BrazeContentCard place="HERE" />);
  await act(async () => undefined);
  const pictures = screen.UNSAFE_getAllByType(Image);
  expect(pictures).toHaveLength(2);
  for (const picture of pictures) fireEvent(picture, 'error');
  expect(screen.getByText('Film night')).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: 'Remove' })).toHaveLength(1);
});
