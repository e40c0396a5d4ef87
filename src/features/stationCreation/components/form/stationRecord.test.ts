import { combineReducers } from '@reduxjs/toolkit';
import { reducers, type RootState } from '#/app/reducers';
import { selectMLStationReview, selectMLStationReviewAutomatic } from '#/core/appInfo/accessLevels';
import { StationActions } from '#/features/stations/stationSlice';
import type { WizardParams } from '../../wizardParams';
import { getStationName, isManualReview, newStation, pictureName } from './stationRecord';

jest.mock('#/core/appInfo/accessLevels');

const stateWith = (tempStation = {}, fullname = ''): RootState => {
  const state = combineReducers(reducers)(undefined, StationActions.saveStateCreateStation(tempStation));
  return { ...state, user: { ...state.user, id: 7, fullname } };
};
const setReview = (isSemiAutomatic: boolean, isAutomatic: boolean) => {
  jest.mocked(selectMLStationReview).mockImplementation(jest.fn().mockReturnValue(() => isSemiAutomatic));
  jest.mocked(selectMLStationReviewAutomatic).mockImplementation(jest.fn().mockReturnValue(() => isAutomatic));
};
beforeEach(() => setReview(false, true));
const approved = (mlTries: number): WizardParams => ({ mlResult: { predicted_status: 'APPROVE', mlTries } });

test.each<[string, WizardParams, boolean, boolean, boolean]>([
  ['an approval with a try to spare', approved(2), false, true, false],
  ['semi-automatic review', approved(1), true, true, true],
  ['no automatic review', approved(1), false, false, true],
  ['an edit', {}, false, true, true],
  ['an unjudged photo', { mlResult: { mlTries: 1 } }, false, true, true],
  ['a doubt', { mlResult: { predicted_status: 'PENDING', mlTries: 1 } }, false, true, true],
  ['the third try', approved(3), false, true, true],
  ['a trash can', { ...approved(1), isTrashCan: true }, false, true, true],
])('whether a human reviews: %s', (_case, params, isSemiAutomatic, isAutomatic, expected) => {
  setReview(isSemiAutomatic, isAutomatic);
  expect(isManualReview(stateWith(), params)).toBe(expected);
});

test('the name is the typed one, else made of the user’s', () => {
  const states = [stateWith({ name: 'Yard' }, 'Kim'), ...['Kim', 'Flitt', '  '].map((name) => stateWith({}, name))];
  const names = ['Yard', "Kim's locations", "Flitt #7's locations", 'My locations'];
  expect(states.map(getStationName)).toEqual(names);
});

const values = { name: 'My secret cellar', type_id: ['old'] };

test('a new station stands at the confirmed place, and tells the verdict without its confidence', () => {
  const params: WizardParams = {
    coords: { latitude: 9, longitude: 9 },
    selectedMaterials: [{ id: 'glass', name: 'Glass' }],
    mlResult: { predicted_status: 'PENDING', predicted_confidence: 0.5, mlTries: 2 },
  };
  const station = newStation(stateWith({ coords: { latitude: 1, longitude: 2 } }), params, values);
  expect(station).toMatchObject({
    name: 'My secret cellar',
    type_id: ['glass'],
    coords: { lat: 1, lng: 2 },
    user_ml_tries: 2,
    kind_of_recycling: '-',
    mode: 'manual',
  });
  expect(station).toHaveProperty('ml_result', { predicted_status: 'PENDING' });
});

test('what was typed as a private station’s name is not published', () => {
  const { name } = newStation(stateWith({ name: 'My secret cellar' }, 'Kim'), { public: true }, values);
  expect(name).toBe("Kim's locations");
});

test('a typed name can’t break out of the picture’s file name', () => {
  expect(['../Gård "1"\\\r\n', '//'].map(pictureName)).toEqual(['..Gård 1.jpg', 'station.jpg']);
});
