import type { GrpcMetadata } from '#/platform/grpcTransport';
import { OutsideFailure } from '#/services/crashReports/OutsideFailure';

/** The status codes that the app gives itself. */
export const GrpcCode = { CANCELLED: 1, DEADLINE_EXCEEDED: 4, UNIMPLEMENTED: 12, INTERNAL: 13 } as const;

/** What a call fails with: the status with which the service, or the way to it, has ended it. */
export class GrpcFailure extends OutsideFailure {
  override name = 'GrpcFailure';
  /** The same text as `detail`; callers of the classifier look for it here. */
  readonly error: string;

  constructor(
    readonly code: number,
    readonly detail: string,
    readonly trailers: GrpcMetadata = {},
    /** A page of something on the way has come in place of the service’s answer. */
    readonly isProxyPage = false,
  ) {
    super(detail);
    this.error = detail;
  }
}
