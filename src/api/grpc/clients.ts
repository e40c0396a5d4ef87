import { AppConfig } from '#/core/config/AppConfig';
import * as auth from '../proto/tobrin/auth/v1/auth';
import { AuthClient } from '../proto/tobrin/auth/v1/auth.client';
import * as gamification from '../proto/tobrin/gamification/v1/service';
import { GamificationServiceClient } from '../proto/tobrin/gamification/v1/service.client';
import * as mlMixer from '../proto/tobrin/mlmixer/v1/mlmixer';
import { MLMixerServiceClient } from '../proto/tobrin/mlmixer/v1/mlmixer.client';
import { accessToken } from '../token/accessToken';
import { GrpcTobrinClient, type GrpcService } from './GrpcTobrinClient';

const { GRPC_AUTH_URL, GRPC_MLMIXERGO_URL, GRPC_GAMIFICATION_API_URL, GRPC_GAMIFICATION_URL } = AppConfig;

const clientOf = <Client extends object>(url: string, service: () => GrpcService<Client>) =>
  new GrpcTobrinClient(url, {}, service, accessToken);

export const grpcAuthClient = clientOf(GRPC_AUTH_URL, () => ({ ServiceClient: AuthClient, messages: auth }));

/** Tells what a photo shows. */
export const grpcMLMixerClient = clientOf(GRPC_MLMIXERGO_URL, () => ({
  ServiceClient: MLMixerServiceClient,
  messages: mlMixer,
}));

const gamificationService = () => ({ ServiceClient: GamificationServiceClient, messages: gamification });

export const grpcGamificationClient = clientOf(GRPC_GAMIFICATION_API_URL, gamificationService);

/** The same service on the host that serves its update stream. */
export const grpcGamificationStreamClient = clientOf(GRPC_GAMIFICATION_URL, gamificationService);
