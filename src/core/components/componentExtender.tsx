import type { ComponentType } from 'react';

/** The component with some of its properties set; the caller's own win. */
export const componentExtender = <Props extends object>(Component: ComponentType<Props>, defaults: Partial<Props>) =>
  function Extended(props: Partial<Props>) {
    return <Component {...({ ...defaults, ...props } as Props)} />;
  };
