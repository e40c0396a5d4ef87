/**
 * What a caller's `reject` gets when its worker was ended from outside, or has thrown it: the caller goes no further, and
 * there is nothing left to show.
 */
export class Cancelled extends Error {
  override name = 'Cancelled';

  /** With a refusal that the user was told of elsewhere. */
  constructor(refusal?: unknown) {
    super('The user has logged out, or another request has taken the place of this one', { cause: refusal });
  }
}
