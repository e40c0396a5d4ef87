import { fields } from '../fields';
import { bookEntries, newEntry } from '../ledger';
import { marketOf, rewardIn } from '../markets';
import { titledRefusal } from '../redeeming';
import type { User } from '../seed/users';
import type { Routes } from './Routes';

export const giftRoutes: Routes = (app, sandbox) => {
  function requireUnopened(user: User, code: string, deviceUID?: string) {
    const gift = sandbox.state.gifts.find((one) => one.code === code);
    if (!gift) throw titledRefusal('promotion_code_not_found', 'No gift here', 'We don’t know this link.');
    if (gift.isExpired) throw titledRefusal('promotion_code_is_expired', 'Too late', 'This gift has expired.');
    if (gift.openedBy.some(({ owner, device }) => owner === user.id || device === deviceUID)) {
      throw titledRefusal('promotion_code_already_used', 'Already opened', 'You have had this gift.');
    }
    return gift;
  }

  app.post('/promotion/validate', { schema: { body: fields({ code: 'text' }) } }, ({ user, body }) => ({
    result: { code: requireUnopened(user, body.code).code },
  }));

  app.post('/promotion/redeem', { schema: { body: fields({ code: 'text', deviceUID: 'text' }) } }, ({ user, body }) => {
    const { openedBy, ...gift } = requireUnopened(user, body.code, body.deviceUID);
    const reward = rewardIn(marketOf(sandbox.state, user.id), gift.reward);
    openedBy.push({ owner: user.id, device: body.deviceUID });
    bookEntries(sandbox, newEntry(user.id, 'gift_reward', reward));
    return { result: { reward } };
  });
};
