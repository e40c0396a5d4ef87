export type GrpcMetadata = Record<string, string>;

export type GrpcCall = {
  /** Name and port. */
  host: string;
  secure: boolean;
  /** The method's address, `/package.Service/Method`. */
  path: string;
  request: Uint8Array;
  metadata: GrpcMetadata;
  /** Whether the answer is a stream of messages, not one. */
  isStream: boolean;
  /** Milliseconds after which the service may give the call up. */
  timeout?: number;
  /** Ends the call. */
  signal: AbortSignal;
};

/** How a call ended; code 0 is success. */
export type GrpcStatus = {
  code: number;
  detail: string;
  /** The connection broke, and not the service. */
  isLost?: true;
  /** A page of something on the way has come in place of the service's answer. */
  isProxyPage?: boolean;
};

/** What a call brings, in this order. Metadata have lower-case names. */
export type GrpcAnswer = {
  onHeaders: (headers: GrpcMetadata) => void;
  onMessage: (message: Uint8Array) => void;
  /** Comes once, also when the service was never reached. */
  onEnd: (status: GrpcStatus, trailers: GrpcMetadata) => void;
};
