import { byOrder, fromDocuments, type ServerDocument } from './normalizer';

export type FaqItem = { id: string; title: string; description: string; order: number; isTopQuestion?: boolean };

export type FaqCategory = { categoryId: string; name: string; order: number; countShow?: number; items: FaqItem[] };

/** Top questions stand in their category as well. */
export type Faq = { categories: FaqCategory[]; topQuestions: FaqItem[] };

type QuestionDocument = ServerDocument<
  Pick<FaqItem, 'title' | 'description' | 'order'> & {
    top_question?: boolean;
    faq_category?: { _id: string; data?: { name: string; order: number; count_show?: number } | null } | null;
  }
>;

function toFaq(questions: QuestionDocument[]): Faq {
  const categories = new Map<string, FaqCategory>();
  for (const { _id, data } of questions) {
    const { title, description, order, top_question, faq_category } = data;
    if (!faq_category?.data) continue;
    const { name, order: place, count_show } = faq_category.data;
    const categoryId = faq_category._id;
    const category = categories.get(categoryId) ?? { categoryId, name, order: place, countShow: count_show, items: [] };
    categories.set(categoryId, category);
    category.items.push({ id: _id, title, description, order, isTopQuestion: top_question });
  }
  const sorted = [...categories.values()].sort(byOrder);
  sorted.forEach(({ items }) => items.sort(byOrder));
  const topQuestions = sorted.flatMap(({ items }) => items.filter(({ isTopQuestion }) => isTopQuestion));
  return { categories: sorted, topQuestions: topQuestions.sort(byOrder) };
}

export const normalizeFAQ = fromDocuments(toFaq);
