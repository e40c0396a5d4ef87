import { fields } from '../fields';
import { Refusal } from '../Refusal';
import type { News } from '../seed/news';
import type { User } from '../seed/users';
import type { Routes } from './Routes';

const PAGE_SIZE = 20;

export const newsRoutes: Routes = (app, { state }) => {
  /** A survey is gone for whoever has answered it. */
  const newsFor = (user: User) =>
    state.news.filter(
      ({ _id }) => !state.surveyAnswers.some(({ owner, newsId }) => owner === user.id && newsId === _id),
    );

  function find(user: User, id: string): News {
    const item = newsFor(user).find(({ _id }) => _id === id);
    if (!item) throw new Refusal('notification_not_found', 'This news item is no longer there.', { status: 404 });
    return item;
  }

  const querystring = fields({ lastUpdated: 'text?', limit: 'number?', page: 'number?' });
  app.get('/notifications', { schema: { querystring } }, ({ user, query }) => {
    const { lastUpdated = '', limit = PAGE_SIZE, page = 1 } = query;
    const items = newsFor(user).filter(({ data }) => data.date_publish > lastUpdated);
    return { results: items.slice((page - 1) * limit, page * limit), meta: { total: items.length } };
  });

  const params = fields({ id: 'text' });
  app.get('/notifications/:id', { schema: { params } }, ({ user, params }) => ({ result: find(user, params.id) }));

  const body = fields({ answers: 'records' });
  app.post('/notifications/:id/survey/answers', { schema: { params, body } }, ({ user, params, body: { answers } }) => {
    const { survey } = find(user, params.id).data;
    if (!survey?.every(({ id }) => answers.some(({ question_id }) => question_id === id))) {
      throw new Refusal('survey_incomplete', 'Every question of the survey needs an answer.');
    }
    state.surveyAnswers.push({ owner: user.id, newsId: params.id, answers });
    return {};
  });
};
