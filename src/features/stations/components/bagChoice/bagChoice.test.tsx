import { act, fireEvent, screen } from '@testing-library/react-native';
import { Button } from 'react-native';
import type { HouseholdAccount } from '#/api/records/household';
import type { ScanRecord } from '#/api/records/scan';
import { testID } from '#/core/testID';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { makeStore } from '#test/makeStore';
import { layOut, showSheet } from '#test/sheetStage';
import { useBagChoice } from '../map/useBagChoice';
import { preselectBag } from './preselectBag';
import { SelectRecyclingGroupModal } from './SelectRecyclingGroupModal';

const household = (_id: string) =>
  ({ _id, data: { name: `Bag ${_id}`, type: 'HOUSEHOLD', color: '#FFE646', members: [] } }) satisfies HouseholdAccount;
const households = ['a', 'b', 'c'].map(household);

/** One package for each letter: "-" lies in the user's own bag, others in the household's of that name. */
const bagOf = (letters: string) =>
  [...letters].map((letter, index) => ({
    id: `${letter}${index}`,
    ...(letter === '-' ? { recycle_bag_type: 'PRIVATE' } : { recycle_bag_type: 'HOUSEHOLD', group_id: letter }),
  })) as ScanRecord[];

test.each([
  ['the selected bag, though others hold more', '-aa', '', ''],
  ['the fullest one when the selected bag is empty', 'bcc', 'a', 'c'],
  ['the first of equals', 'ccbb', 'a', 'b'],
  ['the own bag when no household has anything', '-', 'a', ''],
])('the choice begins with %s', (_which, letters, selected, expected) => {
  expect(preselectBag(bagOf(letters), households, selected)).toBe(expected);
});

test('the chosen bag alone becomes the drop-off, and the households that hold nothing are not offered', async () => {
  const onContinuePress = jest.fn();
  const store = makeStore();
  store.dispatch(HouseholdActions.getHouseholdAccountsSuccess({ data: households, etag: '', isChanged: true }));
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: bagOf('-aab-'), etag: '', isChanged: true }));
  await showSheet(
    <SelectRecyclingGroupModal isVisible onContinuePress={onContinuePress} onClosePress={jest.fn()} />,
    store,
  );
  const target = () => store.getState().household.targetPackagesListForRecycle.map(({ id }) => id);
  const goOn = () => fireEvent.press(screen.getByTestId(testID.stations_button_chosenBagContinue));

  expect(screen.getAllByRole('radio').map(({ props }) => props.testID)).toEqual(['Bag a', 'Bag b', 'Your bag']);
  expect(screen.getByText('You have 3 recycling bags.')).toBeTruthy();
  goOn();
  expect(target()).toEqual(['-0', '-4']);
  fireEvent.press(screen.getByTestId('Bag a'));
  goOn();
  expect(target()).toEqual(['a1', 'a2']);
  expect(onContinuePress).toHaveBeenCalledTimes(2);
});

function Stage({ startRecycling }: { startRecycling: () => void }) {
  const { start, isAsking, goOn, cancel } = useBagChoice(startRecycling);
  return (
    <>
      <Button title="Drop off" onPress={() => start()} />
      <SelectRecyclingGroupModal isVisible={isAsking} onContinuePress={goOn} onClosePress={cancel} />
    </>
  );
}

test('nobody is asked to choose among empty bags', async () => {
  const startRecycling = jest.fn();
  const store = makeStore();
  store.dispatch(HouseholdActions.getHouseholdAccountsSuccess({ data: households, etag: '', isChanged: true }));
  await showSheet(<Stage startRecycling={startRecycling} />, store);
  fireEvent.press(screen.getByText('Drop off'));
  await layOut();
  expect(screen.queryByTestId(testID.stations_button_chosenBagContinue)).toBeNull();
  expect(startRecycling).toHaveBeenCalledTimes(1);
});

test('packages of a shared bag are not dropped off unasked while its household is still on its way', async () => {
  const startRecycling = jest.fn();
  const store = makeStore();
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: bagOf('-a'), etag: '', isChanged: true }));
  await showSheet(<Stage startRecycling={startRecycling} />, store);
  fireEvent.press(screen.getByText('Drop off'));
  await layOut();
  expect(startRecycling).not.toHaveBeenCalled();
  expect(screen.getByTestId(testID.stations_button_chosenBagContinue)).toBeDisabled();

  act(
    () =>
      void store.dispatch(
        HouseholdActions.getHouseholdAccountsSuccess({ data: households, etag: '', isChanged: true }),
      ),
  );
  expect(screen.getAllByRole('radio').map(({ props }) => props.testID)).toEqual(['Bag a', 'Your bag']);
  fireEvent.press(screen.getByTestId(testID.stations_button_chosenBagContinue));
  expect(store.getState().household.targetPackagesListForRecycle.map(({ id }) => id)).toEqual(['-0']);
  expect(startRecycling).toHaveBeenCalledTimes(1);
});
