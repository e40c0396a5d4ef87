import type { EntityAccessRule } from '#/core/entityAccess/checkEntityAccess';
import type { ResponseNormalizer } from '../rest/Api';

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

type GuideDocument = { _id: string; data: Omit<Guide, 'id' | 'articleId'> & { article_id?: string } };

const toGuide = ({ _id, data: { article_id, ...data } }: GuideDocument): Guide => ({
  ...data,
  id: _id,
  articleId: article_id,
});

export const normalizeGuide: ResponseNormalizer<{ success: boolean; meta?: object; result?: Guide[] }> = (body) =>
  body.success
    ? {
        success: true,
        meta: body.meta,
        result: (body.results as GuideDocument[]).map(toGuide).sort((a, b) => a.order - b.order),
      }
    : body;
