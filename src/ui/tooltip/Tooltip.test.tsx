import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { simulateBackButton } from '#/platform/backButton/index.web';
import { SheetHost } from '../sheet/SheetHost';
import { MultipleTooltip } from './MultipleTooltip';

test('only its owner hides a tooltip', async () => {
  const onBackdropPress = jest.fn();
  const tour = (isVisible: boolean) => (
    <SheetHost>
      <MultipleTooltip description="Tap here" steps={3} activeStep={2} {...{ isVisible, onBackdropPress }}>
        <Text>Milk</Text>
      </MultipleTooltip>
    </SheetHost>
  );
  const { rerender } = render(tour(true));
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  const hidden = { includeHiddenElements: true };
  expect(screen.getByText('Tap here', hidden)).toBeTruthy();
  expect(screen.getByLabelText('2 / 3', hidden)).toBeTruthy();

  expect(simulateBackButton()).toBe(true);
  expect(onBackdropPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Tap here', hidden)).toBeTruthy();

  rerender(tour(false));
  expect(screen.queryByText('Tap here', hidden)).toBeNull();
  expect(simulateBackButton()).toBe(false);
});

test('Back leaves the screen of a hint that has no way out of its own', () => {
  render(
    <SheetHost>
      <MultipleTooltip isVisible description="Tap here" steps={3} activeStep={1} />
    </SheetHost>,
  );
  expect(simulateBackButton()).toBe(false);
});
