import type { MapRegion } from '#/platform/map/types';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';

export const REASONS = [
  'station_notExist',
  'station_badPosition',
  'station_badStationTypes',
  'station_cantScan',
  'station_other',
] as const;

type Reason = (typeof REASONS)[number];

export type ReportValues = {
  reasons: Reason[];
  stationTypeIds: string[];
  suggestedCoordinates: Partial<MapRegion>;
  description: string;
};

/** These say too little by themselves. */
const TO_DESCRIBE: unknown[] = ['station_other', 'station_cantScan'] satisfies Reason[];

export const validateReport = createValidator(({ reasons }) => {
  const ticked: unknown[] = Array.isArray(reasons) ? reasons : [];
  const needsText = ticked.some((reason) => TO_DESCRIBE.includes(reason));
  return {
    reasons: [{ validator: () => ticked.length > 0 }],
    description: [
      {
        validator: ({ value }) => !needsText || Boolean(value),
        message: messages.app.form.error.reportStation.description,
      },
    ],
  };
});
