import { useId, type PropsWithChildren, type ReactNode } from 'react';

type Props = PropsWithChildren<{
  title: string;
  /** What to do here, or what has just happened. */
  hint?: ReactNode;
  /** A small control beside the title. */
  action?: ReactNode;
}>;

export function Section({ title, hint, action, children }: Props) {
  const id = useId();
  return (
    <section aria-labelledby={id}>
      <div className="heading">
        <h2 id={id}>{title}</h2>
        {action}
      </div>
      {hint && <p aria-live="polite">{hint}</p>}
      {children}
    </section>
  );
}
