import { AppActions } from '#/core/app/appSlice';
import { UserActions } from '#/core/user/userSlice';
import { onceAtStart } from '#/core/workflow/watch';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { StationActions } from '#/features/stations/stationSlice';
import { removeOldPhotos, removePhoto } from '#/platform/removeDocument';
import { makeStore } from '#test/makeStore';
import { removeUnusedPhotos } from './photoWorkflows';

jest.mock('#/platform/removeDocument', () => ({ removeOldPhotos: jest.fn(), removePhoto: jest.fn() }));

const photo = (uri: string) => ({ uri, base64: '' });

test('a photo that is sent, replaced or given up is deleted, and no other', () => {
  const { dispatch } = makeStore({ watchers: [onceAtStart(removeUnusedPhotos)] });
  const removed = () =>
    jest
      .mocked(removePhoto)
      .mock.calls.splice(0)
      .map(([address]) => address);
  dispatch(UserActions.updateImageSuccess('me'));
  dispatch(AppActions.setAppReady());
  expect(jest.mocked(removeOldPhotos).mock.calls).toEqual([[expect.arrayContaining(['me'])]]);

  dispatch(ReceiptsActions.setSavedPhoto(photo('receipt')));
  dispatch(StationActions.openReport('bins'));
  dispatch(StationActions.saveReportStationImage(photo('bins')));
  dispatch(StationActions.saveStateCreateStation({ image: photo('station') }));
  expect(removed()).toEqual([]);

  dispatch(ReceiptsActions.setSavedPhoto(photo('clearer receipt')));
  dispatch(StationActions.openReport('other bins'));
  dispatch(StationActions.resetStateCreateStation());
  dispatch(UserActions.updateImageSuccess('me again'));
  expect(removed()).toEqual(['receipt', 'bins', 'station', 'me']);
  // The next receipt's photo, while the last one is on its way.
  dispatch(ReceiptsActions.createReceiptSuccess([]));
  expect(removed()).toEqual([]);
});
