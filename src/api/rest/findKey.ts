import { contentOf, type RequestData } from './Api';
import { API_ENDPOINTS } from './endpointTable';
import { currentOwner, nameOf, readUnsettled } from './unsettled';

/** The key of the same request, if it has been sent before and isn't settled, however long ago. */
export function findKey(endpoint: string, data: RequestData) {
  const content = contentOf(data, API_ENDPOINTS[endpoint]?.once);
  return readUnsettled()[nameOf(currentOwner(), endpoint, content)]?.key;
}
