import { useEffect, useState } from 'react';
import { isAllowed, WHERE_TO_ALLOW } from '../isAllowed';
import { Section } from '../parts/Section';
import { phone } from '../phone';
import { steer, useOverview } from '../service';

const OWN = 'own';

/** The phone goes where the visitor is, and stations open there. Answers how to stop. */
function followVisitor(onNoPosition: () => void) {
  let isFollowing = true;
  const watch = navigator.geolocation.watchPosition(async ({ coords: { latitude, longitude } }) => {
    await steer('openStations', { lat: latitude, lng: longitude });
    if (isFollowing) phone.set('place', { latitude, longitude });
  }, onNoPosition);
  return () => {
    isFollowing = false;
    navigator.geolocation.clearWatch(watch);
  };
}

export function DropOff() {
  const { towns } = useOverview();
  const first = towns[0]!;
  const [chosen, setChosen] = useState(first.name);
  const [hasNoPosition, setHasNoPosition] = useState(false);
  const [latitude, longitude] = (towns.find(({ name }) => name === chosen) ?? first).centre;

  useEffect(() => void isAllowed('geolocation').then((isGiven) => isGiven && setChosen(OWN)), []);
  useEffect(() => {
    if (chosen !== OWN) return phone.set('place', { latitude, longitude });
    return followVisitor(() => {
      setHasNoPosition(true);
      setChosen(first.name);
    });
  }, [chosen, latitude, longitude, first.name]);

  function choose(name: string) {
    setHasNoPosition(false);
    setChosen(name);
  }

  return (
    <Section title="Drop off" hint="Press “Drop off” in the app, and get your receipt.">
      <label className="card row">
        The phone is by a station
        <select value={chosen} onChange={({ target }) => choose(target.value)}>
          {towns.map(({ name }) => (
            <option key={name} value={name}>
              in {name}
            </option>
          ))}
          <option value={OWN}>where I am</option>
        </select>
      </label>
      {hasNoPosition && <p role="alert">No position was given. {WHERE_TO_ALLOW}</p>}
    </Section>
  );
}
