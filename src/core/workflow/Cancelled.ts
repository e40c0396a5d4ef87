/** What a caller's `reject` gets when its worker was ended from outside. Nothing went wrong, so nothing is shown. */
export class Cancelled extends Error {
  override name = 'Cancelled';

  constructor() {
    super('The user has logged out, or another request has taken the place of this one');
  }
}
