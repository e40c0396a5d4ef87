import { useDispatch } from 'react-redux';
import type { Station } from '#/api/records/station';
import { getUserLocation } from '#/services/geolocation/getUserLocation';
import { StationActions } from '../../stationSlice';
import { useNoPositionNotice } from '../../useNoPositionNotice';

/** Opens the form of a station, as soon as it is known how far away the user is. */
export function useStationEdit({ id, name, address, image, source, type_id, kind_of_recycling, ...station }: Station) {
  const dispatch = useDispatch();
  const tellNoPosition = useNoPositionNotice();
  return async () => {
    const fix = await getUserLocation().catch(() => undefined);
    if (!fix) return tellNoPosition();
    const coords = { latitude: station.latitude, longitude: station.longitude };
    const temp = {
      id,
      name,
      image: { uri: image },
      source,
      type_id,
      coords,
      kind_of_recycling,
      address,
      registerStationInfo_id: station.registerStationInfo_id,
    };
    const { latitude, longitude } = fix.coords;
    dispatch(StationActions.editStationSaveTemp({ temp, coordsUser: { latitude, longitude } }));
  };
}
