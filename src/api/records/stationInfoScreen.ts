import type { ApiEnvelope } from '../rest/Api';
import { onSuccess, type ListAnswer } from './normalizer';
import type { Picture } from './Picture';

export type InfoBlock = {
  _id: string;
  title?: string;
  description?: string;
  imageList?: { _id: string; image: string | Picture; textAfter?: string }[];
};

/** What a user reads about stations that are approved or rejected. */
export type StationInfoScreen = { title?: string; description?: string; content?: InfoBlock[] };

type ScreenDocument = {
  data?: { type?: string; title?: string; description?: string; stationExamples?: InfoBlock[] } | null;
};

const toScreen = ({ data }: ScreenDocument): [kind: string, StationInfoScreen] => [
  String(data?.type),
  { title: data?.title, description: data?.description, content: data?.stationExamples },
];

/** The screens by their kind, such as "approve". */
export const normalizeRegisterStationInfoScreens = onSuccess(
  ({
    success,
    meta,
    results,
  }: ListAnswer<ScreenDocument>): ApiEnvelope<Partial<Record<string, StationInfoScreen>>> => ({
    success,
    meta,
    result: Object.fromEntries(results.map(toScreen)),
  }),
);
