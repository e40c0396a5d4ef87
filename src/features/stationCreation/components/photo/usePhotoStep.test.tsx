import { NavigationContext } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { navigatePush } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_SELECT_MATERIALS, SCANNER_STATION_FORM } from '#/core/routes';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { selectTempStation } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import { stationKinds } from '#sandbox/seed/stationKinds';
import { makeStore } from '#test/makeStore';
import { checkPredictedStatus } from '../../photoVerdict';
import { kindParams, type WizardParams } from '../../wizardParams';
import { usePhotoStep } from './usePhotoStep';

jest.mock('#/core/navigation/navigationService');
jest.mock('#/core/time/sleep', () => ({ sleep: async () => undefined }));
jest.mock('#/core/appInfo/accessLevels', () => ({
  selectMLStationReview: () => () => false,
  selectMLStationReviewAutomatic: () => () => true,
}));
jest.mock('#/core/appInfo/appInfoSelectors', () => ({
  selectMLStationThresholdReject: () => () => 0.3,
  selectMLStationThresholdApprove: () => () => 0.8,
  selectMaxDistanceForCreateStation: () => () => 50,
}));
const mockFix = jest.fn();
jest.mock('../../usePreciseFix', () => ({ usePreciseFix: () => mockFix }));

test.each([
  ['bin', 0.81, 'APPROVE'],
  ['bin', 0.8, 'PENDING'],
  ['bin', 0.3, 'PENDING'],
  ['bin', 0.29, 'REJECT'],
  ['no_station', 0.31, 'REJECT'],
  ['no_station', 0.3, 'REVIEW'],
  [undefined, undefined, 'REJECT'],
])('%s at %s is %s', (predicted_label, predicted_confidence, expected) => {
  expect(checkPredictedStatus({ predicted_label, predicted_confidence }, { reject: 0.3, approve: 0.8 })).toBe(expected);
});

const north = (metres: number) => ({ latitude: metres / 110_574, longitude: 10 });
const PHOTO = { img: { path: 'file:///a.jpg', uri: 'file:///a.jpg', base64: 'AAAA', width: 500, height: 400 } };
const [publicKind, homeKind] = stationKinds;
const sees = (predicted_label: string) => ({ predicted_label, predicted_confidence: 0.9 });
const opened = () => jest.mocked(navigatePush).mock.lastCall;

/** The test takes the classifier's place. */
function start(params: WizardParams = {}) {
  const navigation = { isFocused: jest.fn(() => true) };
  jest.mocked(navigatePush).mockClear();
  mockFix.mockResolvedValue(north(0));
  const requests: (UnknownAction & { resolve: Resolve; reject: Reject })[] = [];
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    if ('resolve' in Object(action)) requests.push(action as never);
    return next(action);
  };
  const store = makeStore({ middleware: record });
  store.dispatch(StationActions.getStationsInfoSuccess({ data: stationKinds as never }));
  store.dispatch(StationActions.saveStateCreateStation({ coords: north(0) }));
  const given = { ...kindParams(homeKind as never), coords: north(0), ...params };
  const { result } = renderHook(() => usePhotoStep(given), {
    wrapper: (props) => (
      <NavigationContext value={navigation as never}>
        <Provider store={store} {...props} />
      </NavigationContext>
    ),
  });

  return {
    step: () => result.current,
    place: () => selectTempStation()(store.getState()).coords,
    async photograph(answer?: object, leaves = false) {
      await act(async () => void result.current.takePhoto(PHOTO));
      if (leaves) navigation.isFocused.mockReturnValue(false);
      const request = requests.pop();
      await act(async () => (answer instanceof Error ? request?.reject(answer) : request?.resolve(answer)));
    },
  };
}

test('two photos are refused, the third goes on as it is, and later ones are not judged', async () => {
  const { step, photograph } = start();
  for (const label of ['no_station', 'garden_gnome']) {
    await photograph(sees(label));
    expect(step()).toMatchObject({ isAdviceOpen: true, advice: { type: 'NO_RESULT' }, inProgress: false });
  }
  expect(opened()).toBeUndefined();
  await photograph(sees('no_station'));
  expect(opened()).toMatchObject([SCANNER_STATION_FORM, { mlResult: { predicted_status: 'REJECT', mlTries: 3 } }]);
  await photograph();
  expect(opened()?.[1]).toMatchObject({ mlResult: { predicted_status: 'REVIEW', mlTries: 3 } });
});

test('a photo that nobody has judged inherits no approval', async () => {
  const { photograph } = start();
  await photograph(sees('recycling_station'));
  await photograph(new Error('late'));
  expect(opened()?.[1]).toHaveProperty('mlResult', { mlTries: 2 });
});

test('a change of kind takes all of the detected one', async () => {
  const { step, photograph } = start();
  await photograph(sees('recycling_station'));
  expect(step().advice).toEqual({ type: 'WRONG_TYPE', detected: publicKind });
  act(() => step().changeBinType(publicKind as never));
  expect(opened()).toMatchObject([
    SCANNER_CREATE_STATION_SELECT_MATERIALS,
    {
      public: true,
      systemId: 'recycling_station',
      binMLId: 'recycling_station',
      binTypeAddTitle: 'Bins at home',
      isFirstCheck: false,
    },
  ]);
});

test.each([
  [north(50), true],
  [north(51), false],
  [undefined, false],
])('a retake at %j is measured from the confirmed place', async (fix, isAccepted) => {
  const { step, photograph } = start({ coords: north(40), isMLActive: false });
  mockFix.mockResolvedValue(fix);
  await photograph();
  if (isAccepted) expect(opened()?.[1]).toMatchObject({ coords: fix, mlResult: { mlTries: 0 } });
  else expect([opened(), step().advice]).toEqual([undefined, { type: 'WRONG_POSITION', coordsUser: fix }]);
});

test('without a confirmed place the station stands where its photo was taken, not where an earlier one was', async () => {
  const { place, photograph } = start({ coords: undefined, isMLActive: false });
  mockFix.mockResolvedValue(north(9000));
  await photograph();
  expect(place()).toEqual(north(9000));
});

test('a check that ends after the user has left opens nothing', async () => {
  await start().photograph(sees('private_bin'), true);
  expect(opened()).toBeUndefined();
});

test('materials are looked for in the first photo only', async () => {
  const material_types = [{ id: 'glass' }];
  await start({ isABasedBinCreation: true }).photograph({ station_status: 'APPROVE', material_types });
  expect(opened()?.[1]).toMatchObject({
    selectedMaterials: material_types,
    mlResult: { predicted_status: 'APPROVE', mlTries: 0 },
  });

  const { step, photograph } = start({ isABasedBinCreation: true });
  await photograph({ station_status: 'REJECTED', material_types: [] });
  expect(step().isAdviceOpen).toBe(true);
  await photograph();
  expect(opened()).toMatchObject([
    SCANNER_CREATE_STATION_SELECT_MATERIALS,
    { station_status: 'ERROR', mlResult: { mlTries: 1 } },
  ]);
});
