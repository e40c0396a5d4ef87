import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { ReceiptFile } from './ReceiptFile';

const frame = { x: 0, y: 0, width: 300, height: 260 };

test.each([
  ['long', 900, 450],
  ['short', 450, undefined],
])('a %s receipt', (_length, height, wholeHeight) => {
  jest.spyOn(Image, 'getSize').mockImplementation((_uri, tell) => void tell!(600, height));
  render(<ReceiptFile file={{ uri: 'file:receipt.jpg' }} style={{ height: 260 }} />);
  const box = screen.root;
  fireEvent(box, 'layout', { nativeEvent: { layout: frame } });
  expect(Boolean(screen.queryByRole('button', { name: 'Show more' }))).toBe(Boolean(wholeHeight));
  if (!wholeHeight) return;
  fireEvent.press(screen.getByRole('button', { name: 'Show more' }));
  expect(box).toHaveStyle({ height: wholeHeight });
  fireEvent(box, 'layout', { nativeEvent: { layout: { ...frame, height: wholeHeight } } });
  fireEvent.press(screen.getByRole('button', { name: 'Show less' }));
  expect(box).toHaveStyle({ height: 260 });
});
