export type Picture = { source?: string; key?: string };
