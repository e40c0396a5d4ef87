/** Where a world's server listens, and its log lies. */
export const WORLDS_FOLDER = 'dist/live';

/** Phones that share a service are in one world: "home/anna" and "home/bo". Without a world they are in "home". */
export function splitName(name) {
  const [who, world = 'home'] = name.split('/').reverse();
  return { world, who };
}

export const addressOf = (world) =>
  process.platform === 'win32' ? `\\\\.\\pipe\\tobrin-${world}` : `${WORLDS_FOLDER}/${world}.sock`;
