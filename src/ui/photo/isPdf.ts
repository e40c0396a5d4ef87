/** Whether an address is that of a PDF, by the ending of the file's name. */
export const isPdf = (address: string): boolean => /^[^?#]*\.pdf([?#]|$)/i.test(address);
