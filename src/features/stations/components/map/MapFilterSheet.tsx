import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { selectIsFilterModalVisible, selectStationTypesIds } from '../../stationsSelectors';
import { StationsActions } from '../../stationsSlice';
import { selectStationTypes } from '../../stationTypesSelectors';
import { FilterModal } from '../FilterModal';

/** The map's filter, which a button among the controls opens. */
export function MapFilterSheet({ onSave }: { onSave: (typeIds: string[]) => void }) {
  const dispatch = useDispatch();
  const isVisible = useSelect(selectIsFilterModalVisible);
  const stationTypes = useSelect(selectStationTypes);
  const stationTypesIds = useSelect(selectStationTypesIds);
  const close = () => dispatch(StationsActions.setFilterModalVisible(false));

  function save(typeIds: string[]) {
    onSave(typeIds);
    close();
    const chosen = stationTypes.filter(({ id }) => typeIds.includes(id));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_SAVE_FILTERS, {
      Materials: chosen.map(({ name }) => name),
    });
  }

  return (
    <FilterModal
      isVisible={isVisible}
      onClose={close}
      stationTypes={stationTypes}
      activeStationTypesIds={stationTypesIds}
      onPressSave={save}
    />
  );
}
