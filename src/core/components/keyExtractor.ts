/** The list key of a server document. */
export const keyExtractor = ({ _id }: { _id: string }): string => _id;
