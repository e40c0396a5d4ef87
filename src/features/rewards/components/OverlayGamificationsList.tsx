import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn } from '#/core/user/userSelectors';
import { lazyComponent } from '#/platform/lazyComponent';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useLastGiven } from '#/core/components/useLastGiven';
import { OverlayGamificationActions, type QueuedCard } from '../overlayGamificationSlice';
import { selectDueCards, selectDueChests } from '../rewardsSelectors';
import { useTurn } from '../useTurn';

const CardDeck = lazyComponent(() => import('./deck/CardDeck'), 'CardDeck');

/** The cards that tell of something achieved. After a drop-off they follow its rewards and its chests. */
export function OverlayGamificationsList() {
  const dispatch = useDispatch();
  const isUser = useSelect(isLoggedIn);
  const due = useSelect(selectDueCards);
  const chests = useSelect(selectDueChests);
  const cards = useLastGiven(due);
  const isVisible = useTurn(isUser && Boolean(due) && !chests);

  function remove({ id, type }: QueuedCard) {
    if (type === 'mission') void AnalyticsService.sendEvent(ANALYTICS_EVENTS.MISSION_COMPLETED_CLOSE);
    dispatch(OverlayGamificationActions.removeItem(id));
  }

  return cards ? <CardDeck isVisible={isVisible} cards={cards} onRemove={remove} /> : null;
}
