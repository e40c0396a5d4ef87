import { getGuidesData } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { every } from '#/core/workflow/watch';
import { selectGuidesEtag } from './guidesSelectors';
import { GuidesActions } from './guidesSlice';

export const getGuidesDataSaga = endpointSagaCreator({
  endpoint: getGuidesData,
  success: GuidesActions.getGuidesSuccess,
  fail: GuidesActions.getGuidesFail,
  error: GuidesActions.getGuidesError,
  reloadAction: GuidesActions.getGuides,
  etagSelector: selectGuidesEtag,
});

export const guidesWatchers = () => [every(GuidesActions.getGuides, getGuidesDataSaga)];
