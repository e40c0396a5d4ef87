import { couponDocument, redeemDocument } from '../couponDocuments';
import { fields } from '../fields';
import { grants, marketFor } from '../markets';
import { availabilityOf, redeemCoupon, requireRedeemable, titledRefusal, undoRedeem } from '../redeeming';
import { Refusal } from '../Refusal';
import type { Coupon, Redeem } from '../seed/coupons';
import type { User } from '../seed/users';
import { OPEN, type Routes } from './Routes';

const PAGE = 20;

/** The ways of delivery that each of the service's lists holds. */
const METHODS: Record<string, Coupon['method'][] | undefined> = {
  GENERAL: ['kupong', 'url'],
  RECEIPTS: ['receipt'],
  money: ['money'],
};

const byCoupon = { schema: { body: fields({ voucher_type_id: 'text' }) } };
const byId = { schema: { params: fields({ id: 'text' }) } };

const listed = <Item>(results: Item[]) => ({ results, meta: { total: results.length } });
const noRedeem = () => new Refusal('redeem_not_found', 'There is no such coupon.', { status: 404 });

const sharedPage = ({ title, picture }: Coupon, { code }: Redeem) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="max-width: 420px; margin: 40px auto; padding: 16px; font-family: sans-serif; text-align: center">
<img src="${picture}" alt="" style="width: 100%; border-radius: 16px"><h1>${title}</h1>
<p style="font: 28px monospace; letter-spacing: 4px">${code}</p>`;

export const couponRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;
  const ofType = (type: string) => state.coupons.filter(({ method }) => METHODS[type]?.includes(method));
  const couponOf = ({ couponId }: Redeem) => state.coupons.find(({ id }) => id === couponId)!;
  const documentOf = (redeem: Redeem) => redeemDocument(redeem, couponOf(redeem));
  const redeemsOf = (user: User) => state.redeems.filter(({ owner }) => owner === user.id);
  const availabilities = (user: User, coupons: Coupon[]) =>
    listed(coupons.map((coupon) => availabilityOf(state, user, coupon)));

  function markAsUsed(user: User, id: string, isUsed?: boolean) {
    const redeem = redeemsOf(user).find((one) => one.id === id);
    if (!redeem) throw noRedeem();
    redeem.isUsed ||= Boolean(isUsed);
    return { result: documentOf(redeem) };
  }

  app.get('/vouchers', OPEN, () => listed(ofType('GENERAL').map(couponDocument)));
  // The partners' sheets offer whatever is listed here, so a market without cashback lists none.
  app.get('/vouchers/receipts', OPEN, ({ headers }) => {
    const hasCashback = grants(marketFor(state, headers['accept-country']), 'SHOW_CASHBACK');
    return listed(hasCashback ? ofType('RECEIPTS').map(couponDocument) : []);
  });
  app.get('/vouchers/money', OPEN, () => listed(ofType('money').map(couponDocument)));

  app.post('/vouchers/redeem/datebytype/:id', byId, ({ user, params }) => availabilities(user, ofType(params.id)));
  app.post('/vouchers/redeem/date/:id', byId, ({ user, params }) =>
    availabilities(
      user,
      state.coupons.filter(({ brand }) => brand === params.id),
    ),
  );

  app.post('/vouchers/validate/:id', byId, ({ user, params }) => ({
    result: { id: requireRedeemable(state, user, params.id).id },
  }));

  // The coupon's whole record comes along.
  app.post('/vouchers/redeem', { ...byCoupon, config: { unused: 'rest' } }, ({ user, body }) => ({
    result: documentOf(redeemCoupon(sandbox, user, requireRedeemable(state, user, body.voucher_type_id))),
  }));

  app.get('/vouchers/redeem', { schema: { querystring: fields({ limit: 'number?' }) } }, ({ user, query }) => {
    const valid = redeemsOf(user)
      .filter((redeem) => METHODS.GENERAL!.includes(couponOf(redeem).method))
      .map(documentOf)
      .filter(({ data }) => Date.parse(data.coupon.validTo) > Date.now());
    return listed(valid.slice(-(query.limit ?? PAGE)));
  });

  app.patch('/vouchers/redeem/setUsed/:id', byId, ({ user, params }) => markAsUsed(user, params.id, true));
  app.patch(
    '/vouchers/redeem/:id',
    { schema: { ...byId.schema, body: fields({ used: 'flag?' }) } },
    ({ user, params, body }) => markAsUsed(user, params.id, body.used),
  );

  app.post('/vouchers/url/', byCoupon, ({ user, body, protocol, host }) => {
    const coupon = requireRedeemable(state, user, body.voucher_type_id);
    if (!coupon.isShareable) throw titledRefusal('voucher_not_shareable', 'Just for you', 'This one can’t be shared.');
    const { id } = redeemCoupon(sandbox, user, coupon, true);
    return { result: { url: `${protocol}://${host}${app.prefix}/vouchers/shared/${id}`, voucher_id: coupon.id } };
  });

  app.get('/vouchers/url/rollback/:id', byId, ({ user, params }) => {
    const redeem = redeemsOf(user).findLast((one) => one.couponId === params.id && one.isShared && !one.isUsed);
    if (!redeem) throw noRedeem();
    undoRedeem(sandbox, redeem, couponOf(redeem));
    return { result: { voucher_id: params.id } };
  });

  app.get('/vouchers/shared/:id', { ...OPEN, ...byId }, ({ params }, reply) => {
    const redeem = state.redeems.find(({ id, isShared }) => id === params.id && isShared);
    if (!redeem) throw noRedeem();
    return reply.type('text/html').send(sharedPage(couponOf(redeem), redeem));
  });
};
