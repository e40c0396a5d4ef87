import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundary, type FallbackProps } from './index';

test('a failure while drawing shows the fallback, and clearing it draws the children again', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let isBroken = true;
  const Content = () => {
    if (isBroken) throw new Error('no station');
    return <Text>Map</Text>;
  };
  const Fallback = ({ error, info, clearError }: FallbackProps) => (
    <Text onPress={clearError}>{`${error.message} ${info.componentStack?.includes('Content')}`}</Text>
  );
  render(
    <ErrorBoundary FallbackComponent={Fallback}>
      <Content />
    </ErrorBoundary>,
  );
  isBroken = false;
  fireEvent.press(screen.getByText('no station true'));
  expect(screen.getByText('Map')).toBeTruthy();
});
