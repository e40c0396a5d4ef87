export const IMAGE_HEIGHT = 300;

/** The picture's shift and scale, and the header's opacity, at a scroll position. Below 0 the page is pulled down. */
export function parallaxAt(offset: number) {
  'worklet';
  const third = IMAGE_HEIGHT / 3;
  return {
    shift: offset * (offset < 0 ? 0.5 : 0.75),
    scale: 1 - Math.min(offset, 0) / IMAGE_HEIGHT,
    opacity: Math.min(Math.max((offset - third) / third, 0), 1),
  };
}
