import { getGuidesData } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { every } from '#/core/workflow/watch';
import { selectGuidesEtag } from './guidesSelectors';
import { GuidesActions } from './guidesSlice';

export const getGuidesDataSaga = requestSaga(GuidesActions, 'getGuides', getGuidesData, {
  isReloaded: true,
  etagSelector: selectGuidesEtag,
});

export const guidesWatchers = () => [every(GuidesActions.getGuides, getGuidesDataSaga)];
