import {
  grpcAuthClient,
  grpcGamificationClient,
  grpcGamificationStreamClient,
  grpcMLMixerClient,
} from '../grpc/clients';
import api, { analyticsApi } from '../rest/Api';

/** Sets headers on every client that talks to the service. Headers not named keep their values. */
export function updateAPIHeaders(headers: Record<string, string>): void {
  const clients = [
    api,
    analyticsApi,
    grpcAuthClient,
    grpcMLMixerClient,
    grpcGamificationClient,
    grpcGamificationStreamClient,
  ];
  clients.forEach((client) => client.setHeaders(headers));
}
