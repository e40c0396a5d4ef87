import { markKeyOf, progressOf } from '../challenges';
import { fields } from '../fields';
import { Refusal } from '../Refusal';
import { challenges } from '../seed/challenges';
import { receiveUpload } from '../uploads';
import type { Routes } from './Routes';

const OTHERS_JOINED = 458;

const NOT_OPEN: Record<string, { title: string; text: string } | undefined> = {
  LOCKED: { title: 'Not yet', text: 'This challenge has not begun.' },
  SUCCESS: { title: 'Already done', text: 'You have completed this challenge.' },
  UNDER_REVIEW: { title: 'We have your photo', text: 'You will hear from us when we have looked at it.' },
  IN_PROGRESS: { title: 'Almost there', text: 'Drop off what is in your bag to complete this challenge.' },
};

function find(id?: string) {
  const challenge = challenges.find((one) => one.id === id);
  if (!challenge) throw new Refusal('challenge_not_found', 'This challenge does not exist.', { status: 404 });
  return challenge;
}

export const trophyRoutes: Routes = (app, { state }) => {
  const params = fields({ id: 'text' });

  function findOpen(owner: number, id: string) {
    const challenge = find(id);
    const extraInfo = NOT_OPEN[progressOf(state, owner, challenge).status];
    if (extraInfo) throw new Refusal('challenge_not_open', extraInfo.text, { extraInfo });
    return challenge;
  }

  app.post('/trophies/challenge/:id/status', { schema: { params } }, ({ user, params: { id } }) => {
    const challenge = find(id);
    const passed = progressOf(state, user.id, challenge).status === 'SUCCESS';
    return { result: { limit_user: challenge.shown.limit ?? 0, register_user: OTHERS_JOINED, passed } };
  });

  app.post('/trophies/challenge/:id/validate', { schema: { params } }, ({ user, params: { id } }) => ({
    result: { id: findOpen(user.id, id).id },
  }));

  app.post(
    '/trophies/challenge/:id/preferences',
    { schema: { params, body: fields({ action: 'text' }) } },
    ({ user, params: { id }, body }) => {
      const mark = markKeyOf(user.id, find(id).id, body.action);
      if (!state.challengeMarks.delete(mark)) state.challengeMarks.add(mark);
      return { result: { trophies: [] } };
    },
  );

  // The id is a brand's. Its challenge is open to everybody here, so there is nothing to note.
  app.post('/trophies/challenge/:id/unlock', { schema: { params } }, ({ params: { id } }) => ({
    result: { id: find(challenges.find(({ shown }) => shown.brandId === id)?.id).id },
  }));

  const prize = { schema: { params }, config: { unused: ['dataFields'] } };
  app.post('/trophies/challenge/:id/redeem', prize, ({ user, params: { id } }) => {
    const mark = markKeyOf(user.id, id, 'redeem');
    if (progressOf(state, user.id, find(id)).status !== 'SUCCESS' || state.challengeMarks.has(mark)) {
      const extraInfo = { title: 'No prize', text: 'A prize is redeemed once, after its challenge is completed.' };
      throw new Refusal('prize_not_redeemable', extraInfo.text, { extraInfo });
    }
    state.challengeMarks.add(mark);
    return { result: { id } };
  });

  app.post('/trophies/challenge/:id/registerImage', { schema: { params } }, async (request) => {
    const { texts } = await receiveUpload(request, state);
    const { id, counts, packageCode, shown } = findOpen(request.user.id, request.params.id);
    const count = Number(texts.items_count);
    if (counts || !Number.isInteger(count) || count < 1 || count > (shown.amountScreenMax ?? 1)) {
      throw new Refusal('invalid_request', 'The challenge takes no such photo.');
    }
    state.challengePhotos.push({ owner: request.user.id, challengeId: id, count });
    return { result: { needsRecycling: Boolean(packageCode), listOfValidCodes: packageCode ? [packageCode] : [] } };
  });
};
