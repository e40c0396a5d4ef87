import { call, put, select } from 'typed-redux-saga';
import { isSameId } from '#/core/data/isSameId';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD } from '#/core/routes';
import { outcomesOf } from '#/core/store/requestActions';
import { selectGuides } from '#/features/guides/guidesSelectors';
import { GuidesActions } from '#/features/guides/guidesSlice';
import { IntercomService } from '#/services/chat/IntercomService';
import { waitForOutcome } from './waitForOutcome';

/** Shows the dashboard, where the guides are, and over it the guide's help article. */
export function* openGuide(id: string) {
  yield* put(GuidesActions.getGuides());
  if (!(yield* call(waitForOutcome, outcomesOf(GuidesActions, 'getGuides')))) return;
  navigate(DASHBOARD);
  const guide = (yield* select(selectGuides())).find((one) => isSameId(one.id, id));
  if (!guide?.articleId) return;
  try {
    yield* call(IntercomService.openArticle, guide.articleId);
  } catch {
    // The dashboard has the guide too.
  }
}
