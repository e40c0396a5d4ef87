import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useRequest } from '#/core/store/useRequest';
import { StationActions } from '../stations/stationSlice';

/** Asks the service whether the user may register one more station. */
export function useAllowanceCheck() {
  const ask = useRequest(StationActions.checkStationAllowance);
  const navigation = useNavigation();
  const [isChecking, setIsChecking] = useState(false);

  async function check(type: Parameters<typeof ask>[0]['type'], onAllowed: () => void) {
    setIsChecking(true);
    const isAllowed = await ask({ type }).catch(() => false);
    setIsChecking(false);
    if (isAllowed && navigation.isFocused()) onAllowed();
  }

  return { isChecking, check };
}
