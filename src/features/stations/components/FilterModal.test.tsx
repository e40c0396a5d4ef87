import { fireEvent, screen } from '@testing-library/react-native';
import type { StationType } from '#/api/records/stationType';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { FilterModal } from './FilterModal';

const stationTypes: StationType[] = ['plastic', 'glass', 'metal', 'secret'].map((id) => ({
  id,
  name: id,
  supported_station_information: [],
  show_for_user: id !== 'secret',
}));

test('each opening begins with the filter in force, as far as it can be chosen', async () => {
  const onPressSave = jest.fn();
  const sheet = (isVisible: boolean, types = stationTypes) => (
    <FilterModal
      isVisible={isVisible}
      stationTypes={types}
      activeStationTypesIds={['secret', 'glass', 'plastic']}
      onPressSave={onPressSave}
      onClose={jest.fn()}
    />
  );
  const save = () => {
    fireEvent.press(screen.getByText('Save'));
    return onPressSave.mock.lastCall![0];
  };

  const store = makeStore();
  const update = await showSheet(sheet(true, []), store);
  expect(save()).toEqual(['secret', 'glass', 'plastic']);
  await update(sheet(true)); // the types have come late
  expect(screen.queryByText('secret')).toBeNull();
  expect(save()).toEqual(['plastic', 'glass']);
  fireEvent.press(screen.getByText('plastic'));
  fireEvent.press(screen.getByText('metal'));
  expect(save()).toEqual(['glass', 'metal']);

  await update(sheet(false));
  await update(sheet(true));
  expect(save()).toEqual(['plastic', 'glass']);
});
