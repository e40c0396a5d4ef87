import type { RootState } from '#/app/reducers';
import { selectLocationForReport } from '#/core/device/deviceSelectors';
import type { ProblemReportBody } from '#/features/problemReport/problemReportSlice';
import type { MapPoint } from '#/platform/map/types';
import { deviceInfo } from '#/services/deviceInfo';
import { getUserLocation } from '#/services/geolocation/getUserLocation';
import { selectLocationKarmanForReport } from '#/services/geolocation/selectLocationKarmanForReport';
import { getUserGeoInfoByCoords } from '#/services/geolocation/userGeoInfo';
import { selectStationsForScanReport } from '../../stationsSelectors';
import { selectStationTypes } from '../../stationTypesSelectors';
import type { ReportValues } from './reportValues';

const MAX_STATIONS = 5;

export type StationReport = ReportValues & { stationId?: string; contact: boolean };

const asText = ({ latitude, longitude }: MapPoint) => `${latitude}, ${longitude}`;

async function findUser() {
  const fix = await getUserLocation().catch(() => undefined);
  if (!fix) return {};
  const { latitude, longitude } = fix.coords;
  return { location: asText(fix.coords), infoByCoords: await getUserGeoInfoByCoords(latitude, longitude) };
}

/** What the user says about a station, with all that the phone knows of the place. */
export async function buildReportBody(report: StationReport, state: RootState): Promise<ProblemReportBody> {
  const { description, contact, reasons, stationId, stationTypeIds, suggestedCoordinates } = report;
  const near = selectStationsForScanReport()(state).slice(0, MAX_STATIONS);
  const types = selectStationTypes()(state).filter(({ id }) => stationTypeIds.includes(id));
  return {
    problem: 'problem_stationReport',
    description,
    contact,
    collectedData: {
      ...deviceInfo,
      stationsNearUser: near.map(({ id, address, distance, ...place }) => ({
        id,
        address,
        location: asText(place),
        distance,
      })),
      reasons,
      stationTypes: types.map(({ id, name }) => ({ id, name })),
      stationId,
      ...(await findUser()),
      locations: selectLocationForReport()(state),
      kalmanLocations: selectLocationKarmanForReport()(state),
      suggestedCoordinates: { latitude: suggestedCoordinates.latitude, longitude: suggestedCoordinates.longitude },
    },
  };
}
