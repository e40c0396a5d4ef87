import { act, screen } from '@testing-library/react-native';
import { StationActions } from '#/features/stations/stationSlice';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { NoteOfAIPrediction } from './NoteOfAIPrediction';

jest.useFakeTimers();

test('the note goes at the first correction, and its room when the finger has left', () => {
  const store = makeStore();
  store.dispatch(
    StationActions.getAiBasedStationIdentificationSuccess({ material_types: [], station_status: 'APPROVE' }),
  );
  const found = {
    selectedMaterials: [{ id: 'glass', name: 'Glass', image: '' }],
    mlResult: { predicted_status: 'APPROVE' },
  };
  renderIn(store, <NoteOfAIPrediction isABasedBinCreation {...(found as object)} />);
  const isThere = (includeHiddenElements: boolean) => Boolean(screen.queryByText(/AI/, { includeHiddenElements }));
  expect(isThere(false)).toBe(true);

  act(() => void store.dispatch(StationActions.clearAiBasedMaterialDetected()));
  expect([isThere(false), isThere(true)]).toEqual([false, true]);
  act(() => jest.advanceTimersByTime(1000));
  expect(isThere(true)).toBe(false);
});
