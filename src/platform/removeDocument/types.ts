/** Deletes a file from the app's documents folder. A missing one is no error. */
export type RemoveDocument = (name: string) => void;
