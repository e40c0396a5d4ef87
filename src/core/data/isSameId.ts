/** The service may have numbers for ids, of which a link has the digits. */
export const isSameId = (one: string, other: string | null | undefined) => String(one) === String(other);
