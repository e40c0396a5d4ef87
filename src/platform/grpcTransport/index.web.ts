import { exchange, grpcWeb } from './exchange';
import type { GrpcAnswer, GrpcCall } from './types';

export type * from './types';

/** A browser has no plain gRPC, so it speaks gRPC-Web. */
export const startGrpcCall = (call: GrpcCall, answer: GrpcAnswer) => exchange(grpcWeb, call, answer);
