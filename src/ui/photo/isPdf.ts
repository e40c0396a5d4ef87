/** Judges the file's name and, without one, its address: that of a file picked in a browser has no ending. */
export const isPdf = ({ uri, name }: { uri: string; name?: string | null }): boolean =>
  name ? /\.pdf$/i.test(name) : /^[^?#]*\.pdf([?#]|$)/i.test(uri);
