/** Deletes a file from the app's documents folder. A missing one is no error. */
export type RemoveDocument = (name: string) => void;

/** Deletes a file that was taken, picked or edited, by its address. With any other address nothing happens. */
export type RemovePhoto = (address: string | undefined) => void;

/**
 * Deletes what is older than a day: all such files but those at these addresses, and the copies of what was shared or
 * read.
 */
export type RemoveOldPhotos = (held: (string | undefined)[]) => void;
