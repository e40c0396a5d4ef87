import type { ComponentType } from 'react';
import { Icon } from './Icon';

export type ComponentsConfig = {
  IconComponent: typeof Icon;
  getConfigParam: (name: string) => unknown;
};

/** Gives a component the kit's icons. What the caller passes wins. */
export const withComponentsConfig = <Props extends Partial<ComponentsConfig>>(Component: ComponentType<Props>) =>
  function WithComponentsConfig(props: Omit<Props, keyof ComponentsConfig> & Partial<ComponentsConfig>) {
    const getConfigParam = (name: string) => (props as Record<string, unknown>)[name] || undefined;
    return <Component {...({ IconComponent: Icon, getConfigParam, ...props } as unknown as Props)} />;
  };
