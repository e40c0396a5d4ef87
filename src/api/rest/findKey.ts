import { contentOf, type RequestData } from './Api';
import { API_ENDPOINTS } from './endpointTable';
import { currentOwner, isKeyKnown, nameOf, readUnsettled } from './unsettled';

/** The key of the same request, if it has been sent before and isn't settled. */
export function findKey(endpoint: string, data: RequestData) {
  const content = contentOf(data, API_ENDPOINTS[endpoint]?.once);
  const last = readUnsettled()[nameOf(currentOwner(), endpoint, content)];
  return isKeyKnown(last) ? last?.key : undefined;
}
