import { asList, withLists, type ServedList } from './lists';
import { fromDocuments } from './normalizer';
import type { Picture } from './Picture';

export type InfoBlock = {
  _id: string;
  title?: string;
  description?: string;
  imageList: { _id: string; image: string | Picture; textAfter?: string }[];
};

/** What a user reads about stations that are approved or rejected. */
export type StationInfoScreen = { title?: string; description?: string; content: InfoBlock[] };

type ScreenDocument = {
  data?: { type?: string; title?: string; description?: string; stationExamples?: ServedList<InfoBlock> } | null;
};

const toScreen = ({ data }: ScreenDocument): [kind: string, StationInfoScreen] => [
  String(data?.type),
  {
    title: data?.title,
    description: data?.description,
    content: asList(data?.stationExamples).map((block) => withLists(block, 'imageList')),
  },
];

/** The screens by their kind, such as "approve". */
export const normalizeRegisterStationInfoScreens = fromDocuments(
  (screens: ScreenDocument[]): Partial<Record<string, StationInfoScreen>> => Object.fromEntries(screens.map(toScreen)),
);
