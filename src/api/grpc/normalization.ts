import type { GrpcEndpointRules } from './endpoints';

export const normalization = (normalize: GrpcEndpointRules['normalize'], value: unknown) =>
  normalize ? normalize(value as never) : value;
