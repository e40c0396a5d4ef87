import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { colors } from '../theme/theme';
import type { ToasterProps } from './Toaster';
import { ToasterError } from './toasters';
import { TOASTER_VARIANTS, ToasterVariant } from './toasterVariants';

test.each<[string, ToasterProps, string]>([
  ['its own', {}, colors.BACKGROUND_ERROR_LIGHT],
  ['another variant', { variant: TOASTER_VARIANTS.SUCCESS }, colors.BACKGROUND_GREEN_MEDIUM],
  ['given colours', { variant: TOASTER_VARIANTS.INFO, variantSchema: new ToasterVariant('red', 'blue') }, 'red'],
  ['its own over a style', { styleWrapper: { backgroundColor: 'red' } }, colors.BACKGROUND_ERROR_LIGHT],
])('a toaster takes the colours of %s', (_whose, props, backgroundColor) => {
  render(<ToasterError {...props} />);
  expect(screen.root).toHaveStyle({ backgroundColor });
});

test('there is an action only with a handler, and a word takes the place of its icon', () => {
  const onActionPress = jest.fn();
  const { rerender } = render(<ToasterError actionText="Undo" />);
  expect(screen.queryByRole('button')).toBeNull();

  rerender(<ToasterError actionText="Undo" actionIcon="check" onActionPress={onActionPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Undo' }));
  expect(onActionPress).toHaveBeenCalledTimes(1);
});

test('what follows the description needs one', () => {
  const renderRightComponent = () => <Text>more</Text>;
  const { rerender } = render(<ToasterError title="Title" renderRightComponent={renderRightComponent} />);
  expect(screen.queryByText('more')).toBeNull();
  rerender(<ToasterError description="Read " renderRightComponent={renderRightComponent} />);
  expect(screen.getByText('Read more')).toBeVisible();
});
