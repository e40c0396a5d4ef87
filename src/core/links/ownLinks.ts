/** Links to the app that are pressed within it. Its own system would open them in a browser. */
export const ownLinks = {
  /** Follows a link if it leads anywhere in the app, and tells whether it does. The start hands this over. */
  follow: (_link: string): boolean => false,
};
