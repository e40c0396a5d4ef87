export interface Credentials {
  account: string;
  password: string;
}

/** One secret per service name. Operations reject when the phone refuses them. */
export interface Keychain {
  read(service: string): Promise<Credentials | null>;
  /** Replaces an earlier entry. */
  write(service: string, credentials: Credentials): Promise<void>;
  delete(service: string): Promise<void>;
}
