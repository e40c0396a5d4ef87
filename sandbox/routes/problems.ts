import { fields } from '../fields';
import { newId } from '../newId';
import { Refusal } from '../Refusal';
import { receiveUpload } from '../uploads';
import { OPEN, type Routes } from './Routes';

/** What users, and the app itself, have to tell the service. */
export const problemRoutes: Routes = (app, { state }) => {
  const report = fields({ problem: 'text', description: 'text?', contact: 'flag?', collectedData: 'record?' });
  app.post('/problems', { ...OPEN, schema: { body: report } }, ({ body }) => {
    const problem = { _id: newId(), data: body };
    state.problems.set(problem._id, problem);
    return { result: problem };
  });

  app.patch('/problems/image/:id', { schema: { params: fields({ id: 'text' }) } }, async (request) => {
    const problem = state.problems.get(request.params.id);
    if (!problem) throw new Refusal('problem_not_found', 'There is no such report.', { status: 404 });
    const { source } = await receiveUpload(request, state);
    Object.assign(problem.data, { picture: { source } });
    return { result: problem };
  });
};
