import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import type { PermissionStatus as Status } from '#/platform/permissions/types';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import type { SetPermission } from '#/ui/permissions/WithPermissionService';

/** What the permission gate gives to the map. */
export type LocationGate = {
  locationGranted: boolean;
  requestLocationPermission: () => Promise<Status | undefined>;
  setPermission: SetPermission;
};

/** Asks for the phone's location when something needs it; a sheet explains why when the phone doesn't ask any more. */
export function useLocationRequest({ locationGranted, requestLocationPermission, setPermission }: LocationGate) {
  const dispatch = useDispatch();
  const [isExplained, setIsExplained] = useState(false);

  useOnMount(() => {
    if (!locationGranted) {
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_USER_EXPLORES_WITH_NO_PERMISSION);
    }
  });

  return {
    isExplained,
    explain: () => setIsExplained(true),
    /** Answers whether the location may be used. */
    async ask(): Promise<boolean> {
      if (locationGranted) return true;
      const answer = await requestLocationPermission();
      const isGranted = answer === PermissionStatus.GRANTED;
      const decision = isGranted ? 'approve' : 'reject';
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.PERMISSIONS, { type: 'location', origin: 'stations', decision });
      if (answer === PermissionStatus.BLOCKED) setIsExplained(true);
      if (isGranted) dispatch(ScannerActions2.setIsVisibleLocationAccessPopup(false));
      return isGranted;
    },
    closeExplanation() {
      setIsExplained(false);
      // The sheet may have asked once more; the gate learns of it here.
      const { permission, status } = LocationPermissionsService;
      if (status) setPermission(permission, status);
    },
  };
}
