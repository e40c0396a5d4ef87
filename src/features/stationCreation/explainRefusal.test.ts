import { combineReducers } from '@reduxjs/toolkit';
import { formError, SERVER_NOT_AVAILABLE, UNCONFIRMED } from '#/api/rest/handleError';
import { reducers } from '#/app/reducers';
import { AppActions } from '#/core/app/appSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { explainRefusal } from './explainRefusal';

const refused = (errorStr: string, errorCode?: string, errorExtra: object = {}) =>
  formError({ errorStr, errorCode, errorExtra, isFinal: true });
const own = { title: 'Not here', text: 'This is a lake.' };

test.each([
  ['a known code', refused('You can have 20.', 'stations_create_limit'), 'Max 20 private recycling locations'],
  ['the service’s own words', refused('You can have 20.', 'stations_create_limit', own), 'Not here'],
  ['a place that is taken', refused('10 metres', 'station_too_close'), 'Too close to another recycling location'],
  ['a refused picture', refused('The picture is too large.', 'invalid_upload'), 'Please try again'],
  ['a photo that got lost', refused('Upload UNSUCCESSFUL'), 'Please try again'],
  ['no word at all', refused(''), 'Please try again'],
  ['a lost answer', refused('It may have gone through.', UNCONFIRMED), undefined],
])('%s has its heading', (_case, rejection, title) => {
  const state = combineReducers(reducers)(undefined, { type: 'start' });
  expect(explainRefusal(rejection, state)).toEqual({ title, description: expect.any(String) });
});

test('a refusal of a place is about the place, whatever its code', () => {
  const state = combineReducers(reducers)(undefined, { type: 'start' });
  const titleOf = (rejection: unknown) => explainRefusal(rejection, state, true)?.title;
  expect(titleOf(refused('10 metres', 'radius'))).toBe('Too close to another recycling location');
  expect(titleOf(formError({ errorStr: 'Something went wrong.' }))).toBe('Please try again');
});

test('what a popup tells already, or nobody need know, is not explained', () => {
  const state = combineReducers(reducers)(undefined, AppActions.setStatusCheckNetworkPopup(true));
  const rejections = [new Cancelled(), refused(SERVER_NOT_AVAILABLE, SERVER_NOT_AVAILABLE), refused('')];
  expect(rejections.map((rejection) => explainRefusal(rejection, state))).toEqual([undefined, undefined, undefined]);
});
