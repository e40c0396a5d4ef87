import { exchange, grpc, grpcWeb } from './exchange';
import type { GrpcAnswer, GrpcCall } from './types';

export type * from './types';

/** gRPC needs HTTP/2, which phones speak over TLS only. The sandbox has none, and gets gRPC-Web. */
export const startGrpcCall = (call: GrpcCall, answer: GrpcAnswer) =>
  exchange(call.secure ? grpc : grpcWeb, call, answer);
