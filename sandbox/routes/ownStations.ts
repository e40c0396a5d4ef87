import { fields } from '../fields';
import { newId } from '../newId';
import { Refusal } from '../Refusal';
import { stationKinds } from '../seed/stationKinds';
import { kilometresTo, newStation } from '../seed/stations';
import type { User } from '../seed/users';
import { ownsStation } from '../stationAccess';
import { settleRewards } from '../stationReview';
import { receiveUpload } from '../uploads';
import type { Routes } from './Routes';

const MAX_PRIVATE_STATIONS = 20;
/** Between two public stations. */
const LEAST_METRES = 25;

/** A part of an upload that is no text comes as JSON. */
function readJson<Value extends object>(text = '{}'): Partial<Value> {
  try {
    return Object(JSON.parse(text));
  } catch {
    throw new Refusal('invalid_request', `"${text}" is not valid JSON.`);
  }
}

/** Stations that users register, edit and delete. */
export const ownStationRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;
  const ownedBy = (user: User) => state.stations.filter((station) => ownsStation(user, station));

  /** One public station at a time may be under review, and the private ones are limited. */
  const requireAllowance = (user: User, isPublic: boolean) => {
    const own = ownedBy(user);
    if (isPublic && own.some(({ data }) => data.public && data.status === 'PENDING')) {
      const text = 'Another station of yours is still under review.';
      throw new Refusal('stations_create_review', text, { extraInfo: { title: 'Waiting for approval', text } });
    }
    if (!isPublic && own.filter(({ data }) => !data.public).length >= MAX_PRIVATE_STATIONS) {
      throw new Refusal('stations_create_limit', `You can have ${MAX_PRIVATE_STATIONS} private stations.`);
    }
  };

  const checkPlace = ({ lat, lng }: Record<string, unknown>, isPublic: boolean): [number, number] => {
    if (typeof lat !== 'number' || typeof lng !== 'number') {
      throw new Refusal('invalid_request', 'The position is missing.');
    }
    const twin =
      isPublic && state.stations.find((one) => one.data.public && kilometresTo(one, [lat, lng]) * 1000 < LEAST_METRES);
    if (twin) throw new Refusal('station_too_close', `“${twin.data.name}” is less than ${LEAST_METRES} metres away.`);
    return [lat, lng];
  };

  app.get('/station/status/:type', { schema: { params: fields({ type: 'text' }) } }, ({ user, params }) => {
    requireAllowance(user, params.type !== 'private');
    return {};
  });

  const site = fields({ registerStationInfo_id: 'text', coords: 'record' });
  app.post('/station/status', { schema: { body: site } }, ({ user, body: { registerStationInfo_id, coords } }) => {
    const kind = stationKinds.find(({ _id }) => _id === registerStationInfo_id)?.data;
    if (!kind) throw new Refusal('invalid_request', 'There is no such kind of station.');
    requireAllowance(user, kind.type === 'public');
    checkPlace(coords, kind.type === 'public');
    state.stationClassifier.lastKind = kind.bin_ml_id;
    return {};
  });

  app.post('/station/v2/create', async (request) => {
    const { source, texts } = await receiveUpload(request, state);
    const { user } = request;
    const isPublic = texts.public === 'true';
    requireAllowance(user, isPublic);
    const station = newStation({
      id: newId(),
      owner: user.id,
      name: texts.name ?? '',
      address: '',
      position: checkPlace(readJson(texts.coords), isPublic),
      type_id: Object.values(readJson<string[]>(texts.type_id)).map(String),
      public: isPublic,
      status: texts.mode === 'auto' ? 'APPROVED' : 'PENDING',
      registerStationInfo_id: texts.registerStationInfo_id ?? '',
      kind_of_recycling: texts.kind_of_recycling ?? '-',
      type_of_house: texts.type_of_house ?? '-',
      location_regarding_house: texts.location_regarding_house ?? '-',
      distance_from_house: texts.distance_from_house ?? '-',
      picture: { source },
    });
    state.stations.push(station);
    return { result: station };
  });

  const ofStation = fields({ id: 'text' });
  const findOwn = (user: User, id: string) => {
    const station = ownedBy(user).find(({ _id }) => _id === id);
    if (!station) throw new Refusal('station_not_found', 'You have no such station.', { status: 404 });
    return station;
  };

  const changes = {
    schema: { params: ofStation, body: fields({ name: 'text?', address: 'text?', type_id: 'texts?' }) },
    config: { unused: ['store', 'description', 'user_ml_tries', 'ml_result'] },
  };
  app.patch('/station/:id', changes, ({ user, params, body }) => {
    const station = findOwn(user, params.id);
    Object.assign(station.data, body);
    return { result: station };
  });

  app.patch('/station/picture/:id', { schema: { params: ofStation } }, async (request) => {
    const station = findOwn(request.user, request.params.id);
    const { source } = await receiveUpload(request, state);
    Object.assign(station.data, { picture: { source }, status: 'PENDING' });
    return { result: station };
  });

  app.delete('/station/:id', { schema: { params: ofStation } }, ({ user, params }) => {
    const station = findOwn(user, params.id);
    state.stations = state.stations.filter((one) => one !== station);
    settleRewards(sandbox, station._id); // no review will
    return { result: station };
  });
};
