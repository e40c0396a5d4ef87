/** The path of a rectangle whose corners have radii of their own. */
export const roundedRectData = (
  width: number,
  height: number,
  topLeft: number,
  topRight: number,
  bottomRight: number,
  bottomLeft: number,
): string => {
  const arc = (radius: number, x: number, y: number) => `A ${radius} ${radius} 0 0 1 ${x} ${y}`;
  return [
    `M 0 ${topLeft}`,
    arc(topLeft, topLeft, 0),
    `L ${width - topRight} 0`,
    arc(topRight, width, topRight),
    `L ${width} ${height - bottomRight}`,
    arc(bottomRight, width - bottomRight, height),
    `L ${bottomLeft} ${height}`,
    arc(bottomLeft, 0, height - bottomLeft),
    'Z',
  ].join(' ');
};
