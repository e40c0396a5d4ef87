import type { RootState } from '#/app/reducers';
import { getDaysBetweenDates } from '#/core/dates/betweenDates';
import { serviceTime } from '#/core/time/serviceClock';
import { sleep } from '#/core/time/sleep';
import type { EndpointHandler, RequestData } from '../../rest/Api';
import type { ApiResponse } from '../../rest/ApiRequest';
import {
  getAllShoppingListsApi,
  getBankAccounts,
  getHouseholdAccountsApi,
  getProfile,
  getShoppingListByIdApi,
  login,
} from '../../rest/endpoints';
import { failureBody } from '../../rest/failureBody';
import type { RequestFailure } from '../../rest/RequestFailure';
import { LONGEST_LOOK } from '../stages';
import { verdictOf } from '../verdictOf';
import { settleAll } from './sentBefore';

const answer = (body: object): ApiResponse => ({ status: 200, statusCode: 200, header: {}, body });

/** Whether it is done, or an answer as good as the one that got lost. */
type Look = (data: RequestData, before: RootState) => Promise<boolean | ApiResponse>;

/** Of some accounts the service tells only the last digits. */
async function hasNewAccount(numbers: unknown[], { bankAccounts }: RootState) {
  const { result: accounts } = (await getBankAccounts()).body;
  const isNew = (id: number) => bankAccounts.data.every((known) => known.id !== id);
  return accounts.some(
    ({ id, account }) => account && isNew(id) && numbers.some((number) => String(number).endsWith(account)),
  );
}

/** Of a list that isn't open nobody knows what it had before. */
async function hasNewProducts({ shoppingListId, products }: RequestData, { shoppingList }: RootState) {
  const before = shoppingList.currentShoppingList;
  if (before?._id !== shoppingListId) return false;
  const known = before?.data.products?.flatMap(({ data }) => data.map(({ _id }) => _id)) ?? [];
  const list = (await getShoppingListByIdApi({ shoppingListId })).body.result;
  const added = list?.data.products?.filter(({ _id }) => !known.includes(_id)) ?? [];
  return (products as { name: string }[]).every(({ name }) => added.some(({ data }) => data.name === name));
}

/** The account can be entered by now. One that is younger than a day is the one that was to be made. */
async function enterAccount({ email, password, lang, app_data }: RequestData) {
  const response = await login({ username: email, password, lang, app_data });
  const { result } = response.body;
  const socialWasRegistered = getDaysBetweenDates(result.created, serviceTime()) < 1;
  return { ...response, body: { ...response.body, result: { ...result, socialWasRegistered } } };
}

const isInList = async ({ shoppingListId }: RequestData) =>
  (await getAllShoppingListsApi()).body.result.some(({ _id }) => _id === shoppingListId);
const isInBag = async ({ groupId }: RequestData) =>
  (await getHouseholdAccountsApi()).body.results.some(({ _id }) => _id === groupId);

/** To have no part in it any more is what the user was after, whoever has ended it. */
const negate =
  (isIn: typeof isInList): Look =>
  async (data) =>
    !(await isIn(data));

/** Where to see that something has been done. What has `once` is for `requestAndLook`. */
const LOOKS: Record<string, Look | undefined> = {
  signup: enterAccount,
  updateUserPhone: async ({ phone }) => (await getProfile()).body.result.phone === phone,
  verifyUserPhone: async () => (await getProfile()).body.result.phoneVerified,
  verifyEmail: async () => (await getProfile()).body.result.emailVerified,
  createBankAccount: ({ paypal_receiver, iban, accountNumber }, before) =>
    hasNewAccount([paypal_receiver, iban, accountNumber], before),
  createTrustlyAccount: async ({ bankDetails }, before) =>
    hasNewAccount([(bankDetails as { accountNumber?: unknown }).accountNumber], before),
  addProductManually: hasNewProducts,
  acceptInvite: isInList,
  deleteShoppingList: negate(isInList),
  leaveShoppingList: negate(isInList),
  acceptInviteHousehold: isInBag,
  deleteBagApi: negate(isInBag),
  leaveGroupApi: negate(isInBag),
};

/** Whether a deletion is refused because there is nothing to delete any more. */
const isGone = ({ method }: EndpointHandler['endpointInfo'], failure: RequestFailure) =>
  method === 'delete' && failureBody(failure)?.error_code?.endsWith('_not_found');

/**
 * A service that doesn't know keys refuses the repeat of what it has done already, and silence says nothing. Finds out
 * whether it is done, where that can be seen, before the user is told of a failure. `before` is the app's state as the
 * request left.
 */
export async function findDone<Body>(
  { endpointInfo }: EndpointHandler<Body>,
  data: RequestData,
  failure: RequestFailure,
  before: RootState,
): Promise<ApiResponse<Body> | undefined> {
  const { timeout } = failure;
  if (timeout && endpointInfo.succeedsOnTimeout) return answer({ success: true, result: {} }) as ApiResponse<Body>;
  const look = LOOKS[endpointInfo.name];
  const isWorthLook = look && verdictOf(failure) !== 'unread';
  const found = isWorthLook
    ? await Promise.race([look(data, before), sleep(LONGEST_LOOK)]).catch(() => false)
    : isGone(endpointInfo, failure);
  if (!found) return undefined;
  settleAll(endpointInfo.name, data);
  return (found === true ? answer({ success: true }) : found) as ApiResponse<Body>;
}
