import { fields } from '../fields';
import { expireInvitations, inviteLink, requireInvitation, type Shared } from '../invitations';
import { creatorDocument } from '../members';
import { newId } from '../newId';
import { Refusal } from '../Refusal';
import type { ShoppingList } from '../seed/shoppingLists';
import type { User } from '../seed/users';
import {
  addProducts,
  change,
  checkedAmount,
  checkedName,
  describeCode,
  findAsCreator,
  findAsMember,
  findProduct,
  listDocument,
  listsOf,
  listSummary,
} from '../shoppingLists';
import { invitationLookups } from './invitations';
import type { Routes } from './Routes';

const params = fields({ id: 'text' });
const ONE = { schema: { params } };

const shared = ({ id }: ShoppingList): Shared => ({ kind: 'shoppingList', targetId: id });

const listRoutes: Routes = (app, { state }) => {
  const body = fields({ name: 'text' });

  app.get('/shoppingList', ({ user }) => ({ results: listsOf(state, user).map((list) => listSummary(state, list)) }));

  app.post('/shoppingList', { schema: { body } }, ({ user, body }) => {
    const now = new Date().toISOString();
    const people = { owner: user.id, members: [user.id] };
    const list = { id: newId(), name: checkedName(body.name), ...people, products: [], createdAt: now, updatedAt: now };
    state.shoppingLists.push(list);
    return { result: listDocument(state, list) };
  });

  app.get('/shoppingList/latest', ({ user }) => {
    const list = listsOf(state, user).at(-1);
    return { result: list && listDocument(state, list) };
  });

  app.get('/shoppingList/:id', ONE, ({ user, params }) => ({
    result: listDocument(state, findAsMember(state, user, params.id)),
  }));

  app.patch('/shoppingList/:id', { schema: { params, body } }, ({ user, params, body }) => ({
    result: listSummary(state, change(findAsMember(state, user, params.id), { name: checkedName(body.name) })),
  }));

  app.delete('/shoppingList/:id', ONE, ({ user, params }) => {
    const list = findAsCreator(state, user, params.id);
    state.shoppingLists = state.shoppingLists.filter((one) => one !== list);
    return {};
  });
};

const productRoutes: Routes = (app, { state }) => {
  const add = (user: User, id: string, products: Record<string, unknown>[]) => ({
    result: listDocument(state, addProducts(state, findAsMember(state, user, id), products)),
  });

  const several = { schema: { params, body: fields({ products: 'records' }) } };
  for (const way of ['manually', 'history']) {
    app.post(`/shoppingList/:id/product/${way}`, several, ({ user, params, body }) =>
      add(user, params.id, body.products),
    );
  }

  const scanned = { schema: { params, body: fields({ code: 'text', name: 'text?' }) }, config: { unused: ['image'] } };
  app.post('/shoppingList/:id/product/scanner', scanned, ({ user, params, body }) =>
    add(user, params.id, [{ ...body, amount: 1 }]),
  );

  app.post('/shoppingList/scan', { schema: { body: fields({ code: 'text' }) } }, ({ body: { code } }) => {
    if (!state.packages.some((product) => product.code === code)) {
      throw new Refusal('code_not_found', 'The service does not know this product.', { status: 404 });
    }
    return { result: { data: describeCode(state, code) } };
  });

  app.patch('/shoppingList/:id/product/clear', ONE, ({ user, params }) => {
    change(findAsMember(state, user, params.id), { products: [] });
    return {};
  });

  const one = fields({ id: 'text', product: 'text' });
  const values = fields({ name: 'text', amount: 'number', completed: 'flag' });
  app.patch('/shoppingList/:id/product/:product', { schema: { params: one, body: values } }, (request) => {
    const { user, params, body } = request;
    const list = findAsMember(state, user, params.id);
    const checked = { ...body, name: checkedName(body.name), amount: checkedAmount(body.amount) };
    Object.assign(findProduct(list, params.product), checked);
    change(list, {});
    return {};
  });

  // What another member has deleted already is no error.
  app.delete('/shoppingList/:id/product/:product', { schema: { params: one } }, ({ user, params }) => {
    const list = findAsMember(state, user, params.id);
    change(list, { products: list.products.filter(({ id }) => id !== params.product) });
    return {};
  });
};

const memberRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;
  const without = (list: ShoppingList, member: number) => (list.members = list.members.filter((id) => id !== member));

  function invitedTo(id: string, user: User) {
    const list = state.shoppingLists.find((one) => one.id === id);
    if (!list) throw new Refusal('invitation_not_found', 'The list has been deleted.');
    if (list.owner === user.id) throw new Refusal('shoppingList_cannot_invite_yourself', 'This is your own list.');
    return list;
  }

  app.patch('/shoppingList/share/:id', ONE, (request) => {
    const list = findAsCreator(state, request.user, request.params.id);
    return { result: { _id: list.id, data: { invite_link: inviteLink(state, shared(list), request) } } };
  });

  invitationLookups('shoppingList', (id, user) => {
    const list = invitedTo(id, user);
    return { _id: id, data: { name: list.name, creator: creatorDocument(state, list) } };
  })(app, sandbox);

  app.patch('/shoppingList/:id/members/accept', ONE, ({ user, params }) => {
    const list = invitedTo(params.id, user);
    if (list.members.includes(user.id)) return {};
    requireInvitation(state, shared(list), user);
    list.members.push(user.id);
    return {};
  });

  app.delete('/shoppingList/:id/members/leave', ONE, ({ user, params }) => {
    const list = findAsMember(state, user, params.id);
    if (list.owner === user.id) throw new Refusal('shoppingList_admin_stays', 'The admin can only delete the list.');
    without(list, user.id);
    return {};
  });

  const member = { schema: { params: fields({ id: 'text', member: 'number' }) } };
  app.delete('/shoppingList/:id/members/remove/:member', member, ({ user, params }) => {
    const list = findAsCreator(state, user, params.id);
    if (params.member === user.id) throw new Refusal('shoppingList_admin_stays', 'The admin can’t be removed.');
    without(list, params.member);
    // Or the link that they came by would let them in again.
    expireInvitations(state, shared(list));
    return {};
  });
};

const scanHistoryRoutes: Routes = (app, { state }) => {
  const querystring = fields({ page: 'number', limit: 'number' });
  app.get('/scans', { schema: { querystring } }, ({ user, query: { page, limit } }) => {
    if (page < 1 || limit < 1) throw new Refusal('invalid_request', 'Pages and their size count from 1.');
    const scans = state.history.filter(({ owner, type }) => owner === user.id && type === 'pre_scan').reverse();
    const results = scans.slice((page - 1) * limit, page * limit).map(({ scan_id, scan_code, date }) => ({
      _id: scan_id,
      data: describeCode(state, String(scan_code)),
      meta: { timestamp: { createdAt: date, updatedAt: date } },
    }));
    return { results, meta: { total: scans.length, pages: Math.ceil(scans.length / limit) } };
  });
};

export const shoppingListRoutes: Routes = (app, sandbox) => {
  for (const routes of [listRoutes, productRoutes, memberRoutes, scanHistoryRoutes]) routes(app, sandbox);
};
