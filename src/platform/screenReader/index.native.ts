import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, TextInput, type View } from 'react-native';
import { type LiveRegionProps, politenessOf } from './politeness';
import type { MoveScreenReaderTo, NoteHeading, Politeness, SpokenProps } from './types';

const isAndroid = Platform.OS === 'android';

export const isScreenReaderOn = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();

/** For a screen or a sheet to come to rest, in milliseconds. Until then a reader would lose its place again. */
const ARRIVAL = 600;
/** For a heading that comes with the service's answer. */
const LATEST = 3000;
/** What asks within this time belongs to one screen: its header stands outside of it. */
const TOGETHER = 100;
/** VoiceOver drops what it is told together with a press. */
const PAUSE = 250;

type Place = View & {
  isConnected: boolean;
  contains(other: View): boolean;
  getBoundingClientRect(): { top: number };
};

const headings = new Set<Place>();
let areas: Place[] = [];
let sheet: Place | undefined;
let askedAt = -Infinity;
let landing: ReturnType<typeof setTimeout> | undefined;

export const noteHeading: NoteHeading = (heading) => {
  headings.add(heading as Place);
  return () => void headings.delete(heading as Place);
};

function land(isFirstLook: boolean) {
  // A notice that has come with a screen may be gone again.
  const open = sheet?.isConnected ? [sheet] : areas;
  const isWithin = (place: Place) => open.some((area) => area.contains(place));
  const typing = TextInput.State.currentlyFocusedInput() as Place | null;
  if (typing && isWithin(typing)) return;
  const places = [...headings]
    .filter(isWithin)
    .map((heading) => ({ heading, top: heading.getBoundingClientRect().top }));
  // One that is scrolled away would take a user who comes back from their place.
  const [first] = places.filter(({ top }) => top >= 0).sort((a, b) => a.top - b.top);
  // Later, the user would lose the place that they have got to.
  const goal = first?.heading ?? (isFirstLook ? open.find(({ isConnected }) => isConnected) : undefined);
  if (goal) AccessibilityInfo.sendAccessibilityEvent(goal, 'focus');
  if (!first && Date.now() - askedAt < LATEST) landing = setTimeout(land, PAUSE, false);
}

export const moveScreenReaderTo: MoveScreenReaderTo = (area, isOverScreen = false) => {
  if (!area) return;
  const now = Date.now();
  if (now - askedAt > TOGETHER) [areas, sheet] = [[], undefined];
  // A part of the sheet may have asked already: of several cards, the one in front.
  if (isOverScreen) sheet = sheet && area.contains(sheet) ? sheet : (area as Place);
  else areas.push(area as Place);
  askedAt = now;
  clearTimeout(landing);
  landing = setTimeout(land, ARRIVAL, true);
  // Another screen may come at once, and what lies under it can't be read.
  return () => void (areas = areas.filter((each) => each !== area));
};

const isArriving = () => Date.now() - askedAt < ARRIVAL;

let unsaid: SpokenProps[] = [];
let speaking: ReturnType<typeof setTimeout> | undefined;

function speakSoon() {
  clearTimeout(speaking);
  speaking = setTimeout(speak, PAUSE);
}

function speak() {
  if (isArriving()) {
    // What comes with a screen is read with it, unless it is urgent.
    unsaid = unsaid.filter(({ politeness }) => politeness === 'assertive');
    return speakSoon();
  }
  const all = unsaid.map(({ words }) => words).join(', ');
  unsaid = [];
  if (all) AccessibilityInfo.announceForAccessibilityWithOptions(all, { queue: true });
}

/** Speaks a text that has come, or changed, by itself. Android does so on its own. */
export function Spoken({ words, politeness }: SpokenProps) {
  useEffect(() => {
    if (isAndroid || !words) return;
    unsaid.push({ words, politeness });
    speakSoon();
  }, [words, politeness]);
  return null;
}

/** The `aria-live` of what is read with its screen. Android speaks whatever comes, and is to speak of changes only. */
export function useAriaLiveOnChange(value: unknown) {
  const [first] = useState(value);
  const [hasChanged, setHasChanged] = useState(false);
  if (!hasChanged && value !== first) setHasChanged(true);
  return isAndroid && !hasChanged ? 'off' : 'polite';
}

/**
 * The `aria-live` of what stands above a sheet's heading, where its reading begins. On Android the way there cuts off
 * whatever is being said.
 */
export function useAriaLiveAboveHeading(): Politeness | 'off' | undefined {
  const [hasLanded, setHasLanded] = useState(false);
  useEffect(() => {
    if (!isAndroid) return;
    const timer = setTimeout(setHasLanded, ARRIVAL + PAUSE, true);
    return () => clearTimeout(timer);
  }, []);
  if (!isAndroid) return 'assertive';
  return hasLanded ? 'polite' : 'off';
}

/**
 * What a view or a text needs beside its `role` and `aria-*`. Android knows no news by a role, and would stop at a named
 * group, to say what is written above it. An iPhone passes over it.
 */
export function liveRegionProps(heard: LiveRegionProps) {
  const news = politenessOf(heard);
  return (
    isAndroid && {
      ...(news && { accessibilityLiveRegion: news }),
      ...(/group$/.test(heard.role ?? '') && { 'aria-label': undefined }),
    }
  );
}

/** Properties for the readers of phones. A browser's finds its way by roles. */
export const phonesOnly = <Props>(props: Props): Props | null => props;

/** An iPhone knows no tabs: it would say no role, and leave them out for who uses a keyboard. */
export const roleOnPhone = <Role extends string>(role: Role) => (role === 'tab' && !isAndroid ? 'button' : role);

/**
 * Of a text box that shows a text TalkBack says the text, and no name. It does say this, but leaves it out if it is the
 * name to the letter: hence the blank.
 */
export const nameOfFilledBox = (name?: string) => (isAndroid && name ? { accessibilityHint: `${name} ` } : null);

/** For what the control beside it says already, and for signs without a meaning of their own. */
export const silent = phonesOnly({ 'aria-hidden': true });

/** An iPhone reads no picture without this. On Android it would keep the picture's name out of a button's. */
export const namedPicture = (name?: string) => (isAndroid ? null : { accessible: Boolean(name) });
