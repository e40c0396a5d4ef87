import { serviceTime } from '#/core/time/serviceClock';
import { contentOf, type RequestData } from '../../rest/Api';
import { API_ENDPOINTS } from '../../rest/endpointTable';
import { settleWhere } from '../stages';
import { currentOwner, hashOf, isOwn, readStored } from '../stored';

const hashOfRequest = (endpoint: string, data: RequestData) =>
  hashOf(currentOwner(), endpoint, contentOf(data, API_ENDPOINTS[endpoint]?.once));

/** The key of the same request, if it has been sent before and isn't settled, however long ago. */
export const findKey = (endpoint: string, data: RequestData) => readStored()[hashOfRequest(endpoint, data)]?.key;

/** All that had been sent there by then, with these data if there are any, is seen to be done: the same is a new request. */
export function settleAll(endpoint: string, data?: RequestData, until = Date.now()) {
  const meant = data && hashOfRequest(endpoint, data);
  settleWhere(
    (one, name) =>
      isOwn(one) && one.endpoint === endpoint && one.firstSentAt <= serviceTime(until) && (!meant || name === meant),
  );
}
