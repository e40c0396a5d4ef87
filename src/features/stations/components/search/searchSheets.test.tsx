import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { Station } from '#/api/records/station';
import { simulateBackButton } from '#/platform/backButton/index.web';
import { makeStore } from '#test/makeStore';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { RecyclingModal } from './RecyclingModal';
import { SearchOutcome } from './SearchOutcome';

const store = makeStore();

const onCancel = jest.fn();
const onContinue = jest.fn();
const station = { name: 'Park', address: '', type_id: [] as string[] } as Station;

const sheets: Record<string, (isVisible: boolean) => ReactElement> = {
  confirmation: (isVisible) => (
    <RecyclingModal
      isVisible={isVisible}
      amount={100}
      inProgress={false}
      onMainPress={onContinue}
      onCancelPress={onCancel}
      onClose={onCancel}
    />
  ),
  outcome: (isVisible) => (
    <SearchOutcome
      state="STATION_PENDING"
      station={station}
      packages={0}
      isVisible={isVisible}
      inProgress={false}
      onContinue={onContinue}
      onCancel={onCancel}
    />
  ),
};

test.each(Object.entries(sheets))('only the user can cancel by closing the %s', async (_name, sheet) => {
  const update = await showSheet(sheet(true), store);
  await update(sheet(false));
  expect(onCancel).not.toHaveBeenCalled();

  await update(sheet(true));
  act(() => void simulateBackButton());
  await untilAtRest();
  expect(onCancel).toHaveBeenCalledTimes(1);
  onCancel.mockClear();
});

test('the confirmation counts no further than its bubble is wide', async () => {
  await showSheet(sheets.confirmation!(true), store);
  expect(screen.getByText('99+')).toBeTruthy();
});
