import { STATION_FORM_MODES } from '#/core/constants';
import { goBack, navigate, navigationRef } from '#/core/navigation/navigationService';
import { APP, SCANNER_CREATE_STATION_TAKE_PHOTO, SCANNER_STATION_FORM } from '#/core/routes';
import { StationActions } from '#/features/stations/stationSlice';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { makeStore } from '#test/makeStore';
import { move, start } from '#test/navigators';
import { VyStationForm } from './VyStationForm';

jest.useFakeTimers();
jest.mock('#/platform/lazyComponent');
jest.mock('#/ui/sheet/BottomPopup');
Object.assign(jest.requireMock('#/platform/lazyComponent').drawn, { VyStationForm });

const glass = { id: 'glass', name: 'Glass', image: {} };
const metal = { id: 'metal', name: 'Metal', image: {} };

test('the phone’s way back from a new station asks first, and takes its changed materials to the new photo', () => {
  const store = makeStore();
  store.dispatch(StationActions.saveStateCreateStation({ coords: { latitude: 46.77, longitude: 23.62 } }));
  start(APP, { store });
  move(
    () => navigate(SCANNER_CREATE_STATION_TAKE_PHOTO, { selectedMaterials: [glass] }),
    () => navigate(SCANNER_STATION_FORM, { formMode: STATION_FORM_MODES.CREATE, selectedMaterials: [glass, metal] }),
    goBack,
  );
  expect(navigationRef.getCurrentRoute()?.name).toBe(SCANNER_STATION_FORM);
  const [sheet] = jest.mocked(BottomPopup).mock.calls.findLast(([{ isVisible }]) => isVisible)!;
  move(() => sheet.onPrimaryPress?.());
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: SCANNER_CREATE_STATION_TAKE_PHOTO,
    params: { selectedMaterials: [glass, metal] },
  });
});
