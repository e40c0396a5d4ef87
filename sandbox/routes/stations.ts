import { fields } from '../fields';
import { Refusal } from '../Refusal';
import { stationInfoScreens } from '../seed/stationInfoScreens';
import { stationKinds } from '../seed/stationKinds';
import { kilometresTo } from '../seed/stations';
import { stationTypes } from '../seed/stationTypes';
import type { User } from '../seed/users';
import { mayUseStation, ownsStation } from '../stationAccess';
import { OPEN, type Routes } from './Routes';

export const stationRoutes: Routes = (app, { state }) => {
  const visibleTo = (user: User) => state.stations.filter((station) => mayUseStation(user, station));

  app.get('/station', ({ user }) => ({ stations: visibleTo(user) }));
  app.get('/station/my/all', ({ user }) => ({ stations: state.stations.filter((one) => ownsStation(user, one)) }));

  const circle = fields({ lat: 'number', lng: 'number', radius: 'number', stationTypes: 'texts?' });
  app.post('/station/radius', { schema: { body: circle } }, ({ user, body: { lat, lng, radius, ...filter } }) => ({
    stations: visibleTo(user).filter(
      (station) =>
        kilometresTo(station, [lat, lng]) <= radius &&
        (filter.stationTypes?.some((type) => station.data.type_id.includes(type)) ?? true),
    ),
  }));

  app.get('/stationtypes', () => ({ results: stationTypes, meta: { total: stationTypes.length } }));
  const registration = [...stationKinds, ...stationInfoScreens];
  app.get('/registerStationInfo', OPEN, () => ({ results: registration, meta: { total: registration.length } }));

  app.get('/station/:id/statistics', { schema: { params: fields({ id: 'text' }) } }, ({ user, params }) => {
    const station = visibleTo(user).find(({ _id }) => _id === params.id);
    if (!station) throw new Refusal('station_not_found', 'This station does not exist.', { status: 404 });
    return { result: station.data.statistics };
  });
};
