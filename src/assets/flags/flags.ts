import { createElement, type ComponentProps, type ComponentType } from 'react';
import type { FlagName, FlagPicture } from './FlagPicture';
import { shapes } from './shapes';

export type FlagDrawing = ComponentType<Omit<ComponentProps<typeof FlagPicture>, 'name'>>;

const drawing = (name: FlagName): FlagDrawing =>
  function Flag(props) {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- the drawing kit loads when the first flag is shown
    const kit: { FlagPicture: typeof FlagPicture } = require('./FlagPicture');
    return createElement(kit.FlagPicture, { ...props, name });
  };

export const flags = Object.fromEntries(Object.keys(shapes).map((name) => [name, drawing(name as FlagName)])) as Record<
  FlagName,
  FlagDrawing
>;
