/** A picture whose address changes when it does, so that a copy of it is good for ever. */
export const immutablePicture = (uri?: string) => (uri ? { uri, cache: 'immutable' as const } : undefined);
