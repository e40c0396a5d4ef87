import { createContext, use, useId, type PropsWithChildren, type ReactNode } from 'react';

type Props = PropsWithChildren<{
  title: string;
  /** What to do here, or what has just happened. */
  hint?: ReactNode;
  /** A small control beside the title; in a folded section, at its end. */
  action?: ReactNode;
}>;

const IsFolded = createContext(false);

export function Section({ title, hint, action, children }: Props) {
  const id = useId();
  const body = (
    <>
      {hint && <p aria-live="polite">{hint}</p>}
      {children}
    </>
  );

  return (
    <section aria-labelledby={id}>
      {use(IsFolded) ? (
        <details name="folded">
          <summary>
            <h3 id={id}>{title}</h3>
          </summary>
          <div className="unfolded">
            {body}
            {action}
          </div>
        </details>
      ) : (
        <>
          <div className="heading">
            <h2 id={id}>{title}</h2>
            {action}
          </div>
          {body}
        </>
      )}
    </section>
  );
}

/** Its sections show their titles only, and open one at a time. */
export const Folded = ({ children }: PropsWithChildren) => (
  <div className="folded">
    <IsFolded value>{children}</IsFolded>
  </div>
);
