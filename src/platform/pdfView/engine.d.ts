declare module '*.min.mjs' {
  /** Where the file is served. */
  const address: string;
  export default address;
}
