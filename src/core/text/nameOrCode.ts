/** What a package is called: the service writes "-" where it knows no name. */
export const nameOrCode = ({ name, code }: { name?: string; code?: string }) => (name === '-' ? code : name);
