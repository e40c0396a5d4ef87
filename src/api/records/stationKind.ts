import { fromListAnswer, type ListAnswer, type ServerDocument } from './normalizer';
import type { Picture } from './Picture';

/** A kind of station that can be registered. */
export type RegisterStationInfo = ServerDocument<{
  name: string;
  description?: string;
  /** "public", or private in several ways. */
  type: string;
  system_id?: string;
  order?: number;
  show_in_create_station?: boolean;
  /** The classifier looks at photos of its bins, which it knows under the id. */
  is_ml_active?: boolean;
  bin_ml_id?: string;
  is_pre_selected_station_types?: boolean;
  photo_instruction?: string;
  photo_guidelines_image?: Picture;
  station_image?: Picture;
  station_icon?: Picture;
}>;

export const normalizeStationKinds = fromListAnswer(({ results, ...envelope }: ListAnswer<RegisterStationInfo>) => ({
  ...envelope,
  results: results.filter(({ data }) => data),
}));
