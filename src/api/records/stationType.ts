import type { Answer } from '../rest/Api';
import { withLists } from './lists';
import { fromListAnswer, type ListAnswer, type ServerDocument } from './normalizer';
import type { Picture } from './Picture';

/** A class of material that stations take. */
export type StationType = {
  id: string;
  name: string;
  description?: string;
  image?: Picture;
  /** The bin classifier's name for it. */
  import_name?: string;
  /** The kinds of station that can be registered with it. */
  supported_station_information: string[];
  /** The map's filter offers it. */
  show_for_user?: boolean;
};

export const normalizeStationTypesInit = fromListAnswer(
  ({ results, ...envelope }: ListAnswer<ServerDocument<Omit<StationType, 'id'>>>): Answer<StationType[]> => ({
    ...envelope,
    result: results.map(({ _id, data }) => ({ id: _id, ...withLists(data, 'supported_station_information') })),
  }),
);
