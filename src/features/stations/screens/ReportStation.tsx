import { useEffect, useState, type ComponentType } from 'react';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';
import { PERMISSION_TYPES_FOR_HOC } from '#/services/permissions/gateKinds';
import { Form } from '#/ui/form/Form';
import { InProgress } from '#/ui/InProgress';
import { WithPermissions } from '#/ui/permissions/WithPermissions';
import { regionAround } from '../components/map/regions';
import { ReportFields } from '../components/report/ReportFields';
import { validateReport, type ReportValues } from '../components/report/reportValues';
import { useStationReport } from '../components/report/useStationReport';
import { selectStationsForScanReport, selectStationsNearUser } from '../stationsSelectors';
import { StationActions } from '../stationSlice';
import { StationsActions } from '../stationsSlice';

type Props = { stationId: string | undefined };

/** True once there are stations around the user, or the search for them has ended. */
function useIsSearchOver() {
  const dispatch = useDispatch();
  const hasStations = useSelect(selectStationsForScanReport).length > 0;
  const [isOver, setIsOver] = useState(hasStations);
  if (hasStations && !isOver) setIsOver(true);
  useEffect(() => {
    const end = () => setIsOver(true);
    dispatch(StationsActions.getNearestStation(undefined, end, end));
  }, [dispatch]);
  return isOver;
}

function ReportForm({ stationId }: Props) {
  const station = useSelect(selectStationsNearUser).find(({ id }) => id === stationId);
  const [contact, setContact] = useState(false);
  const send = useStationReport();
  const isReady = useIsSearchOver();
  const dispatch = useDispatch();
  useEffect(() => void dispatch(StationActions.openReport(stationId)), [dispatch, stationId]);
  if (!isReady) return <InProgress title={messages.app.stations.header.loading} />;

  const place = station ? regionAround(station) : {};
  return (
    <Form<ReportValues>
      name="reportStation"
      initialValues={{ reasons: [], stationTypeIds: [], suggestedCoordinates: place, description: '' }}
      validate={validateReport}
      onSubmit={(values) => send({ ...values, stationId, contact })}
    >
      <ReportFields stationPlace={place} contact={contact} onContactPress={() => setContact(!contact)} />
    </Form>
  );
}

/** Tells the service what is wrong with a station. */
export const ReportStation: ComponentType<Props> = WithPermissions({
  permissions: [{ type: PERMISSION_TYPES_FOR_HOC.GEOLOCATION, required: true, fullScreen: true }],
})(ReportForm);
