import { useDispatch } from 'react-redux';
import { selectAppGlobalCountryList } from '#/core/appInfo/appInfoSelectors';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { useWhen } from '#/core/components/useWhen';
import { selectPhase, selectRequestStatus } from '#/core/store/phases';
import type { Fetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';

const { getAppCountries } = AppInfoActions;

/** For who chooses a country. `useFetched` would wait for a user's token. */
export function useFetchedCountries(): Fetched {
  const dispatch = useDispatch();
  const isMissing = !useSelect(selectAppGlobalCountryList).length;
  const phase = useSelect(() => selectPhase(getAppCountries));
  const last = useSelect(() => selectRequestStatus(getAppCountries));
  const onRetry = () => void dispatch(getAppCountries());
  // The start may have asked for them in vain.
  useWhen(isMissing, () => (last === 'failed' || last === 'answered') && onRetry());
  useWhen(isMissing && last === 'due', onRetry);
  return { phase: isMissing ? phase : 'ready', onRetry };
}
