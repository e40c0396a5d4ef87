import { useNavigation } from '@react-navigation/native';
import { useStore } from 'react-redux';
import type { Station } from '#/api/records/station';
import type { RootState } from '#/app/reducers';
import { PUBLIC_TRASH_CAN, STATION_FORM_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { STATIONS_STATION_FORM } from '#/core/routes';
import { getUserLocation } from '#/services/geolocation/getUserLocation';
import { selectBestFix } from '../../selectBestFix';
import { StationActions } from '../../stationSlice';

/** Opens the form of a station around the user, or around the station where the phone can't tell where they are. */
export function useEditStation({ id, name, address, image, source, type_id, kind_of_recycling, ...station }: Station) {
  const { dispatch, getState } = useStore<RootState>();
  const navigation = useNavigation();
  return async () => {
    const fix = await getUserLocation().catch(() => undefined);
    if (!navigation.isFocused()) return;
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
    const { latitude, longitude } = selectBestFix(fix)(getState())?.coords ?? coords;
    const coordsUser = { latitude, longitude };
    dispatch(StationActions.editStationSaveTemp({ temp, coordsUser }));
    navigate(STATIONS_STATION_FORM, {
      formMode: STATION_FORM_MODES.EDIT,
      binType: kind_of_recycling,
      public: station.isPublic,
      isTrashCan: kind_of_recycling === PUBLIC_TRASH_CAN,
      coords: coordsUser,
    });
  };
}
