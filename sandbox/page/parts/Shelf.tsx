import type { Showable } from '../../overview';
import { held, showToCamera } from '../camera';
import { useValue } from '../createValue';

/** Things that a click holds before the phone's camera. A code also opens by itself, for a real camera. */
export function Shelf({ things }: { things: Showable[] }) {
  const heldName = useValue(held)?.name;
  return (
    <ul className="shelf">
      {things.map((thing) => (
        <li key={thing.name} className="card" data-held={thing.name === heldName}>
          <button title={thing.name} aria-label={thing.name} onClick={() => showToCamera(thing)}>
            <img src={thing.picture ?? thing.code} alt="" />
            <span>{thing.name.split(',')[0]}</span>
          </button>
          {thing.picture && thing.code && (
            <a href={thing.code} target="_blank" title="Open the code">
              <img src={thing.code} alt={`Code of ${thing.name}`} />
            </a>
          )}
        </li>
      ))}
    </ul>
  );
}
