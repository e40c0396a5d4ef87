import { render, screen } from '@testing-library/react-native';
import { SignInPage } from './SignInPage';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 24, bottom: 48 }) }));

test('what scrolls ends above the phone’s lower bar, whose buttons would take its presses', () => {
  render(<SignInPage hasLogo={false} />);
  expect(screen.root).toHaveStyle({ paddingBottom: 48 });
});
