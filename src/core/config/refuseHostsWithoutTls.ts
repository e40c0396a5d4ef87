const ALLOWED = /^(https:\/\/|http:\/\/(localhost|127\.0\.0\.1)(:\d+)?(\/|$))/i;

/** Answers about money are not verified, so only TLS vouches for them. The sandbox on the own machine has none. */
export function refuseHostsWithoutTls(...hosts: string[]): void {
  const refused = hosts.find((host) => !ALLOWED.test(host));
  if (refused) throw new Error(`A Release build talks over TLS only, but a setting names ${refused}`);
}
