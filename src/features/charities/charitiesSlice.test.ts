import { changedResult, reduceFrom, stateAfter } from '#test/stateAfter';
import type { Charity } from '#/api/records/charity';
import { CharitiesActions } from './charitiesSlice';

const list = [{ _id: 'sea' } as Charity];
const filled = stateAfter(
  CharitiesActions.getCharitiesSuccess(changedResult(list)),
  CharitiesActions.getCharityButtonDetailsSuccess({ _id: 'spring', data: { name: 'Clean shores' } }),
);

test('the campaign outlives a failure, which drops the etag of the list', () => {
  expect(reduceFrom(filled, CharitiesActions.getCharityButtonDetailsError(new Error('Down'))).charities).toMatchObject({
    data: list,
    etag: null,
    error: 'Down',
    charityButtonCampaign: { _id: 'spring', name: 'Clean shores' },
  });
});

test.each([{ _id: 'spring' }, undefined])('the answer %j ends the campaign', (answer) => {
  const { charities } = reduceFrom(filled, CharitiesActions.getCharityButtonDetailsSuccess(answer));
  expect(charities.charityButtonCampaign).toBeNull();
});
