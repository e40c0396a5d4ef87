const readChannels = (digits: string) => {
  const channel = (start: number) => parseInt(digits.slice(start, start + 2), 16);
  return [channel(0), channel(2), channel(4)] as const;
};

/** Whether glyphs and titles on a colour have to be white. What isn't a colour isn't dark. */
export function hexIsDark(color = ''): boolean {
  const [red, green, blue] = readChannels(color.replace('#', ''));
  return (299 * red + 587 * green + 114 * blue) / 1000 < 156;
}

/** Mixes a colour with black, down to a factor of -1, or with white, up to 1. */
export function shade(color: string, factor: number): string {
  const goal = factor < 0 ? 0 : 255;
  const share = Math.abs(factor);
  const mixed = readChannels(color.slice(1)).map((channel) => {
    const value = Math.round(channel * (1 - share) + goal * share);
    return Math.min(255, Math.max(0, value)).toString(16).padStart(2, '0');
  });
  return `#${mixed.join('')}`;
}
