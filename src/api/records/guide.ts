import type { EntityAccessRule } from '#/core/entityAccess/checkEntityAccess';
import { withLists, type Served } from './lists';
import { byOrder, listOf, type ServerDocument } from './normalizer';

/** A short help topic that the service publishes for the market. */
export type Guide = {
  id: string;
  name?: string;
  order: number;
  image?: string;
  /** The help article that the guide opens. */
  articleId?: string;
  accessAndCampaign: EntityAccessRule[];
};

type GuideDocument = ServerDocument<
  Served<Omit<Guide, 'id' | 'articleId'>, 'accessAndCampaign'> & { article_id?: string }
>;

const toGuide = ({ _id, data: { article_id, ...data } }: GuideDocument): Guide => ({
  id: _id,
  articleId: article_id,
  ...withLists(data, 'accessAndCampaign'),
});

export const normalizeGuide = listOf(toGuide, byOrder);
