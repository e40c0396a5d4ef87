import { CLASSIFIER_MODES } from '../../classifierModes';
import { Choice } from '../parts/Choice';
import { Section } from '../parts/Section';
import { Shelf } from '../parts/Shelf';
import { steer, useOverview } from '../service';

const STATUSES = { APPROVED: 'Approved', SUCCESS: 'Approved', PENDING: 'Under review', PENDING_CUSTOMER: 'Rejected' };
const VERDICTS = [STATUSES.APPROVED, STATUSES.PENDING_CUSTOMER];

export function OwnStations() {
  const { stationPhotos, classifierMode, ownStations } = useOverview();
  return (
    <Section
      title="Add a station"
      hint="On the app’s map, add a location. Hold a photo before the camera, and say what the classifier makes of it. In the United Kingdom it also finds the materials."
    >
      <Shelf things={stationPhotos} />
      <Choice
        label="The classifier"
        options={[...CLASSIFIER_MODES]}
        chosen={classifierMode}
        onChoose={(mode) => steer('setClassifier', { mode })}
      />
      {ownStations.map(({ id, name, status }) => (
        <label key={id} className="card row">
          {name}
          <select
            value={STATUSES[status]}
            onChange={({ target }) => steer('reviewStation', { id, isApproved: target.value === STATUSES.APPROVED })}
          >
            <option disabled>{STATUSES.PENDING}</option>
            {VERDICTS.map((verdict) => (
              <option key={verdict}>{verdict}</option>
            ))}
          </select>
        </label>
      ))}
    </Section>
  );
}
