import type { ScanRecord } from '#/api/records/scan';

/** The demo's bag travels from screen to screen. */
export type DemoRoute = { params?: { items?: ScanRecord[] } };
