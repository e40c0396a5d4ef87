import { StationActions } from '#/features/stations/stationSlice';
import { useRequest } from '#/ui/useRequest';

type Station = Parameters<typeof StationActions.checkStationAllowance>[0];

/** Asks the service whether the user may register one more station. */
export function useAllowanceCheck() {
  const { run, isRunning } = useRequest(StationActions.checkStationAllowance);
  const check = (type: Station['type'], onAllowed: () => void) =>
    run({ type }).then(
      (isAllowed) => void (isAllowed && onAllowed()),
      () => undefined,
    );
  return { isChecking: isRunning, check };
}
