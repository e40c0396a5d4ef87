import { fields } from '../fields';
import { readReceipt } from '../readReceipt';
import { handIn, isPaid, receiptDocument, statusOf, withdrawClaims } from '../receipts';
import { titledRefusal } from '../redeeming';
import { Refusal } from '../Refusal';
import type { User } from '../seed/users';
import type { SandboxState } from '../state';
import type { Routes } from './Routes';

const PATH = '/vouchers/receipts/redeem';
const PAGE = 20;

const params = fields({ id: 'text' });

/** One of the user's receipts that can still be changed. */
function findOpenReceipt({ receipts }: SandboxState, user: User, id: string) {
  const receipt = receipts.find((one) => one.id === id && one.owner === user.id);
  if (!receipt) throw new Refusal('receipt_not_found', 'There is no such receipt.', { status: 404 });
  if (statusOf(receipt) === 'APPROVED')
    throw titledRefusal('receipt_closed', 'Already approved', 'This receipt is settled.');
  return receipt;
}

function readCouponIds(text = ''): string[] {
  try {
    const ids: unknown = JSON.parse(text);
    if (Array.isArray(ids) && ids.length) return ids.map(String);
  } catch {
    // refused below, like an empty list
  }
  throw titledRefusal('receipt_without_vouchers', 'No cashback chosen', 'Add a cashback to your list first.');
}

export const receiptRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;

  const querystring = fields({ status: 'text?', limit: 'number?' });
  app.get(PATH, { schema: { querystring } }, ({ user, query: { status, limit = PAGE } }) => {
    const own = state.receipts
      .filter(({ owner }) => owner === user.id)
      .filter((receipt) => !status || (statusOf(receipt) === 'APPROVED') === (status === 'USED'));
    return { results: own.slice(-limit).map(receiptDocument), meta: { total: own.length } };
  });

  app.patch(`${PATH}/:id/comment`, { schema: { params, body: fields({ comment: 'text' }) } }, (request) => {
    const receipt = findOpenReceipt(state, request.user, request.params.id);
    receipt.comment = request.body.comment;
    return { result: receiptDocument(receipt) };
  });

  app.patch(`${PATH}/:id/deleteVouchers`, { schema: { params, body: fields({ vouchers: 'texts' }) } }, (request) => {
    const receipt = findOpenReceipt(state, request.user, request.params.id);
    const { vouchers } = request.body;
    const claims = receipt.claims.filter((claim) => vouchers.includes(claim.redeemId) && !isPaid(claim));
    if (claims.length < vouchers.length) throw new Refusal('voucher_not_found', 'This coupon can’t be removed.');
    withdrawClaims(sandbox, receipt, claims);
    return { result: receiptDocument(receipt) };
  });

  // What is paid already stays, as a settled receipt.
  app.delete(`${PATH}/:id`, { schema: { params } }, (request) => {
    const receipt = findOpenReceipt(state, request.user, request.params.id);
    withdrawClaims(
      sandbox,
      receipt,
      receipt.claims.filter((claim) => !isPaid(claim)),
    );
    if (!receipt.claims.length) state.receipts = state.receipts.filter((one) => one !== receipt);
    return { result: { _id: receipt.id } };
  });
};

/** The two uploads, which go to the host of the analysis. */
export const receiptAnalysisRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;

  app.post(PATH, async (request) => {
    const { source, texts } = await readReceipt(request, state);
    const receipt = handIn(sandbox, request.user, source, readCouponIds(texts.vouchers), texts.comment);
    return { result: receiptDocument(receipt) };
  });

  app.patch(`${PATH}/:id/upload`, { schema: { params } }, async (request) => {
    const { source } = await readReceipt(request, state);
    const receipt = findOpenReceipt(state, request.user, request.params.id);
    if (receipt.photos.at(-1)!.review.status === 'APPROVED') {
      throw titledRefusal('receipt_photo_approved', 'Your photo is fine', 'We have approved it already.');
    }
    receipt.photos.push({ source, review: { status: 'PENDING' } });
    return { result: receiptDocument(receipt) };
  });
};
