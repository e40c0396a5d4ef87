import { useValue } from './createValue';
import { Phone } from './parts/Phone';
import { useIsNarrow } from './parts/useIsNarrow';
import { isAppInFront } from './phone';
import { Road, World } from './sections';

export function Page() {
  const isNarrow = useIsNarrow();
  const isApp = useValue(isAppInFront);
  return (
    <main>
      <div className="sections" hidden={isNarrow && isApp}>
        <div className="road">
          <header>
            <img src="/page/icon.svg" alt="" width={48} height={48} />
            <div>
              <h1>Tobrin</h1>
              <p>Recycling that pays. Try it in three steps.</p>
            </div>
          </header>
          <Road />
        </div>
        <div className="world">
          <World />
        </div>
      </div>
      <Phone isFramed={!isNarrow} isCovered={isNarrow && !isApp} />
      {isNarrow && (
        <button className="flip" onClick={() => isAppInFront.set(!isApp)}>
          {isApp ? 'Login, packages and more' : 'Open the app'}
        </button>
      )}
    </main>
  );
}
