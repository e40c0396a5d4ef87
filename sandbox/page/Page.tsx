import { useValue } from './createValue';
import { Phone } from './parts/Phone';
import { useIsNarrow } from './parts/useIsNarrow';
import { focusPhone, isAppInFront } from './phone';
import { FirstVisitSections, MoreSections } from './sections';

export function Page() {
  const isNarrow = useIsNarrow();
  const isApp = useValue(isAppInFront);
  const isAppAlone = isNarrow && isApp;
  return (
    <main>
      {!isNarrow && (
        <button className="primary skip" onClick={focusPhone}>
          Go to the phone
        </button>
      )}
      <div className="road" hidden={isAppAlone}>
        <header>
          <img src="/page/icon.svg" alt="" width={48} height={48} />
          <div>
            <h1>Tobrin</h1>
            <p>Recycling that pays. Try it in three steps.</p>
          </div>
        </header>
        <FirstVisitSections />
      </div>
      <Phone isFramed={!isNarrow} isCovered={isNarrow && !isApp} />
      <div className="world" hidden={isAppAlone}>
        <MoreSections />
      </div>
      {isNarrow && (
        <button className="flip" onClick={() => isAppInFront.set(!isApp)}>
          {isApp ? 'Login, packages and more' : 'Open the app'}
        </button>
      )}
    </main>
  );
}
