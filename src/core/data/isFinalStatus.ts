/**
 * An old token, a request that took too long, one that is still at work, one that came too early, too many requests, and
 * one that was cancelled.
 */
const TRANSIENT = [401, 408, 409, 425, 429, 499];

/** By a refusal's status: the service has judged what was asked, and would say no again. */
export const isFinalStatus = (status: number) => status < 500 && !TRANSIENT.includes(status);
