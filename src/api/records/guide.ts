import type { EntityAccessRule } from '#/core/entityAccess/checkEntityAccess';
import { byOrder, listOf, type ServerDocument } from './normalizer';

/** A short help topic that the service publishes for the market. */
export type Guide = {
  id: string;
  name?: string;
  order: number;
  image?: string;
  /** The help article that the guide opens. */
  articleId?: string;
  accessAndCampaign?: EntityAccessRule[];
};

type GuideDocument = ServerDocument<Omit<Guide, 'id' | 'articleId'> & { article_id?: string }>;

const toGuide = ({ _id, data: { article_id, ...data } }: GuideDocument): Guide => ({
  id: _id,
  articleId: article_id,
  ...data,
});

export const normalizeGuide = listOf(toGuide, byOrder);
