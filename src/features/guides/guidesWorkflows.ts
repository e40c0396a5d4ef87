import { getGuidesData } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { outcomesOf } from '#/core/store/requestActions';
import { every } from '#/core/workflow/watch';
import { selectGuidesEtag } from './guidesSelectors';
import { GuidesActions } from './guidesSlice';

export const getGuidesDataSaga = endpointSagaCreator({
  endpoint: getGuidesData,
  ...outcomesOf(GuidesActions, 'getGuides'),
  reloadAction: GuidesActions.getGuides,
  etagSelector: selectGuidesEtag,
});

export const guidesWatchers = () => [every(GuidesActions.getGuides, getGuidesDataSaga)];
