/*
 * Guards the icon tables against gaps and repeats for the names in the list. Both tables are
 * merged into one lookup, and each listed name must then be found there with a glyph that no other
 * listed name shares.
 */
import { lineIcons } from './lineIcons';
import { solidIcons } from './solidIcons';

/** Some of them reach the app as texts from the service, where no type check sees them. */
const NAMES = `add-station arrow-down arrow-left arrow-right arrow-up badge barcode bell calendar camera category
  challenge check check-circle clock community contact coupon cross cross-fill currency delete dislike
  distance document donated-cash donated-points donation edit explore eye eye-off filter flash-off
  flash-on globe heart heart-filled help help-filled history home-filled icon-pin info info-filled
  instagram invite journey-filled leaf like link-out loader location lock lock-filled log-out mail
  minus money name partners password phone photo pin pin-1 plastic play-filled plus privacy
  profile-info qrcode receipt recyclable recycle recycle-filled recycling-bag reload report reset
  review rewards-filled scannable-packs scanned-packs scanner settings share shop-list shop-list-add
  shop-list-added size stations store tobrin trash verified villa warning withdraw`.split(/\s+/);

test('every name that the app asks for draws a glyph of its own', () => {
  // The style is part of the value, so one path used as a line and as a solid icon counts as two
  // glyphs. A name in both tables keeps its solid entry, the later one.
  const glyphs = new Map([
    ...Object.entries(lineIcons).map(([name, path]) => [name, `line ${path}`] as const),
    ...Object.entries(solidIcons).map(([name, path]) => [name, `solid ${path}`] as const),
  ]);
  // Must come before the search for twins: two absent names would both look up as undefined and
  // pass for equal glyphs.
  expect(NAMES.filter((name) => !glyphs.has(name))).toEqual([]);
  const twins = NAMES.filter((name) => NAMES.some((other) => other !== name && glyphs.get(other) === glyphs.get(name)));
  expect(twins).toEqual([]);
});
