import { AppConfig } from '#/core/config/AppConfig';
import * as auth from '../proto/tobrin/auth/v1/auth';
import { AuthClient } from '../proto/tobrin/auth/v1/auth.client';
import * as gamification from '../proto/tobrin/gamification/v1/service';
import { GamificationServiceClient } from '../proto/tobrin/gamification/v1/service.client';
import * as mlMixer from '../proto/tobrin/mlmixer/v1/mlmixer';
import { MLMixerServiceClient } from '../proto/tobrin/mlmixer/v1/mlmixer.client';
import { accessToken } from '../token/accessToken';
import { GrpcTobrinClient } from './GrpcTobrinClient';

const { GRPC_AUTH_URL, GRPC_MLMIXERGO_URL, GRPC_GAMIFICATION_API_URL, GRPC_GAMIFICATION_URL } = AppConfig;

export const grpcAuthClient = new GrpcTobrinClient(
  GRPC_AUTH_URL,
  {},
  () => ({ ServiceClient: AuthClient, messages: auth }),
  accessToken,
);

/** Tells what a photo shows. */
export const grpcMLMixerClient = new GrpcTobrinClient(
  GRPC_MLMIXERGO_URL,
  {},
  () => ({ ServiceClient: MLMixerServiceClient, messages: mlMixer }),
  accessToken,
);

const gamificationService = () => ({ ServiceClient: GamificationServiceClient, messages: gamification });

export const grpcGamificationClient = new GrpcTobrinClient(
  GRPC_GAMIFICATION_API_URL,
  {},
  gamificationService,
  accessToken,
);

/** The same service on the host that serves its update stream. */
export const grpcGamificationStreamClient = new GrpcTobrinClient(
  GRPC_GAMIFICATION_URL,
  {},
  gamificationService,
  accessToken,
);
