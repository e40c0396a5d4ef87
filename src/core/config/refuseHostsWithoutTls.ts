const OWN_MACHINE = /^(http:\/\/)?(localhost|127\.0\.0\.1)(:\d+)?(\/|$)/i;

type Services = { host: string; others: string[]; grpc: string[] };

/**
 * Answers about money are not verified, so only TLS vouches for them. The sandbox on the own machine has none. A gRPC
 * address that is missing means the sandbox too, and on a user's phone any other app could take its place.
 */
export function refuseHostsWithoutTls({ host, others, grpc }: Services): void {
  const refused = [host, ...others].find((each) => !/^https:\/\//i.test(each) && !OWN_MACHINE.test(each));
  if (refused) throw new Error(`A Release build talks over TLS only, but a setting names ${refused}`);
  if (!OWN_MACHINE.test(host) && grpc.some((address) => OWN_MACHINE.test(address))) {
    throw new Error(`A Release build talks over TLS only, but ${host} lacks one of its gRPC addresses`);
  }
}
