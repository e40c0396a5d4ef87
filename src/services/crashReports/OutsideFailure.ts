/** What has failed outside the app: the service, the way to it, or the phone. No crash report tells of it. */
export class OutsideFailure extends Error {}
