type Details = {
  /** 400 unless given: to the app a 401 means its token, and 500 and more mean that the service is down. */
  status?: number;
  extraInfo?: object;
};

/** Thrown by a route to refuse a request; the caller receives it in the service's error form. */
export class Refusal extends Error {
  readonly statusCode: number;
  readonly extraInfo: object | undefined;

  constructor(
    readonly errorCode: string,
    message: string,
    { status = 400, extraInfo }: Details = {},
  ) {
    super(message);
    this.statusCode = status;
    this.extraInfo = extraInfo;
  }
}
