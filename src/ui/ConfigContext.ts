import { createContext } from 'react';

/** Configuration of the kit's components; empty unless a provider sets one. */
export const ConfigContext = createContext<unknown>(undefined);
