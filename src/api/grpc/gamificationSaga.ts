import { outcomesOf } from '#/core/store/requestActions';
import type { GamificationServiceClient } from '../proto/tobrin/gamification/v1/service.client';
import { grpcGamificationClient } from './clients';
import { GRPC_ENDPOINTS } from './endpoints';
import { grpcCreateEndpoints, type GrpcEndpointOptions } from './grpcCreateEndpoints';
import type { OutcomeAction } from './GrpcRun';

type Rules = typeof GRPC_ENDPOINTS;
type Options<Name extends keyof Rules> = GrpcEndpointOptions<GamificationServiceClient, Rules[Name]>;

type Outcomes<Name extends keyof Rules> = Record<`${Name}Success`, Options<Name>['success']> &
  Record<`${Name}Fail` | `${Name}Error`, OutcomeAction>;

/** Makes the workflow of an action set's request from the endpoint of its name. */
export function gamificationSaga<const Name extends keyof Rules>(
  actions: Outcomes<Name>,
  name: Name,
  { success }: { success?: Options<Name>['success'] } = {},
) {
  return grpcCreateEndpoints<GamificationServiceClient, Rules[Name]>({
    client: grpcGamificationClient,
    clientMethod: grpcGamificationClient.unaryCall,
    endpointRules: GRPC_ENDPOINTS[name],
    ...outcomesOf(actions, name as never),
    ...(success && { success }),
  } as Options<Name>);
}
