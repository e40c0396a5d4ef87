import { render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { colors } from '../theme/theme';
import { RecyclingBag } from './RecyclingBag';

const { TEXT_BLACK, TEXT_WHITE } = colors;

test.each([
  [0, '0', { color: TEXT_WHITE }],
  [1, '1', { color: TEXT_BLACK }],
  [99, '99', { color: TEXT_BLACK, fontSize: 14 }],
  [100, '99+', { color: TEXT_BLACK, fontSize: 12 }],
])('%i items are told as %s', (value, shown, style) => {
  render(<RecyclingBag value={value} />);
  expect(screen.getByText(shown)).toHaveStyle(style);
});

test('a busy bag shows a loader that stands out from it, and no count', () => {
  render(<RecyclingBag value={5} inProgress />);
  expect(screen.queryByText('5')).toBeNull();
  expect(screen.UNSAFE_getByType(ActivityIndicator).props.color).toBe(TEXT_WHITE);
});
