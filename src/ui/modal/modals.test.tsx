import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { simulateBackButton } from '#/platform/backButton/index.web';
import { Window } from '#test/sheetStage';
import { SheetHost } from '../sheet/SheetHost';
import { ActionsModal } from './ActionsModal';
import { Modal } from './Modal';
import { OptionRows } from './OptionRows';
import { OptionsModal } from './OptionsModal';

const show = (element: ReactElement) => render(<SheetHost>{element}</SheetHost>, { wrapper: Window });
const pressBeside = () => fireEvent.press(screen.UNSAFE_getAllByProps({ 'aria-hidden': true, tabIndex: -1 }).at(-1)!);

const steps: unknown[] = [];
const note = (step: string) => (detail?: unknown) => void steps.push(detail ? [step, detail] : step);
beforeEach(() => steps.splice(0));

test('a centred modal stays until its owner hides it, and keeps the back button from the app', async () => {
  const modal = (isVisible: boolean) => (
    <SheetHost>
      <Modal isVisible={isVisible}>{({ width, height }) => <Text>{`${width} x ${height}`}</Text>}</Modal>
    </SheetHost>
  );
  const { rerender } = render(modal(true), { wrapper: Window });
  expect(screen.getByText('0 x 0')).toBeTruthy();
  pressBeside();
  act(() => expect(simulateBackButton()).toBe(true));
  expect(screen.getByText('0 x 0')).toBeTruthy();
  rerender(modal(false));
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(screen.queryByText('0 x 0')).toBeNull();
  expect(simulateBackButton()).toBe(false);
});

const options = [
  { value: 1, label: 'Sweden', isBeta: true },
  { value: 2, label: 'Norway' },
];

test('a choice is told before the wish to close, and every way out asks for it', () => {
  show(
    <OptionsModal isVisible title="Country" onOptionPress={note('chosen')} onClosePress={note('close')}>
      {options}
    </OptionsModal>,
  );
  fireEvent.press(screen.getByText('Norway'));
  expect(steps.splice(0)).toEqual([['chosen', options[1]], 'close']);
  fireEvent.press(screen.getByLabelText('Close'));
  pressBeside();
  act(() => void simulateBackButton());
  expect(steps).toEqual(['close', 'close', 'close']);
});

test("rows of the owner's own get all they need, and the kit adds nothing to a press", () => {
  const renderOption = jest.fn(({ option }: { option: { label: string } }) => <Text>{option.label}</Text>);
  render(
    <OptionRows onClosePress={note('close')} renderOption={renderOption}>
      {options}
    </OptionRows>,
  );
  fireEvent.press(screen.getByText('Norway'));
  expect(steps).toEqual([]);
  expect(renderOption).toHaveBeenLastCalledWith(
    expect.objectContaining({ option: options[1], index: 1, list: options }),
  );
});

test('an action leaves the modal open; its last row asks to close', () => {
  const buttons = [{ label: 'Take a photo', onPress: note('photo') }];
  show(<ActionsModal isVisible buttons={buttons} closeButtonText="Cancel" onClosePress={note('close')} />);
  fireEvent.press(screen.getByText('Take a photo'));
  pressBeside();
  expect(steps).toEqual(['photo']);
  fireEvent.press(screen.getByText('Cancel'));
  expect(steps).toEqual(['photo', 'close']);
});
