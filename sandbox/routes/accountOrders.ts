import type { FastifyInstance } from 'fastify';
import { refuseIfKnown } from '../bankAccounts';
import { fields, type FieldsProvider } from '../fields';
import { Refusal } from '../Refusal';
import type { Sandbox } from '../sandbox';
import { offeredAccounts } from '../seed/banks';

/** The service hears of a chosen account later than the app does, in milliseconds. */
const ON_ITS_WAY = 3000;

/** Serves `page/selectAccount/`, which plays the provider's page. The order's id is its only key. */
export function registerAccountOrders(app: FastifyInstance, { state }: Sandbox): void {
  const typed = app.withTypeProvider<FieldsProvider>();

  app.get('/sandbox/offeredAccounts', () => ({ results: offeredAccounts }));

  typed.post(
    '/sandbox/accountOrders/:id',
    { schema: { params: fields({ id: 'text' }), body: fields({ account: 'text' }) } },
    ({ params, body }) => {
      const order = state.accountOrders.find(({ id, chosen }) => id === params.id && !chosen);
      const offered = offeredAccounts.find(({ account }) => account === body.account);
      if (!order || !offered) throw new Refusal('order_not_found', 'This visit has ended. Go back and start again.');
      const account = { ...offered, owner: order.owner, type: 'trustly' };
      refuseIfKnown(state, account);
      order.chosen = { account, dueAt: Date.now() + ON_ITS_WAY };
      return {};
    },
  );
}
