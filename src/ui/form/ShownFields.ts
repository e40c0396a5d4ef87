import { createContext } from 'react';

/** The names of the fields on screen: only their errors count. */
export const ShownFields = createContext(new Set<string>());
