import { useEffect } from 'react';
import { AccessibilityInfo, Platform, TextInput, type View } from 'react-native';
import type { NoteHeading, SpokenProps } from './types';

export const isScreenReaderOn = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();

/** For a screen or a sheet to come to rest, in milliseconds. Until then a reader would lose its place again. */
const ARRIVAL = 600;
/** For a heading that comes with the service's answer. */
const LATEST = 3000;
/** What asks within this time belongs to one screen: its header stands outside of it. */
const TOGETHER = 100;
/** VoiceOver drops what it is told together with a press. */
const PAUSE = 250;

type Place = View & { contains(other: View): boolean; getBoundingClientRect(): { top: number } };

const headings = new Set<Place>();
let areas: Place[] = [];
let askedAt = -Infinity;
let landing: ReturnType<typeof setTimeout> | undefined;

export const noteHeading: NoteHeading = (heading) => {
  headings.add(heading as Place);
  return () => void headings.delete(heading as Place);
};

function land() {
  const isWithin = (place: Place) => areas.some((area) => area.contains(place));
  const typing = TextInput.State.currentlyFocusedInput() as Place | null;
  if (typing && isWithin(typing)) return;
  const places = [...headings]
    .filter(isWithin)
    .map((heading) => ({ heading, top: heading.getBoundingClientRect().top }));
  // One that is scrolled away would take a user who comes back from their place.
  const [first] = places.filter(({ top }) => top >= 0).sort((a, b) => a.top - b.top);
  const isLate = Date.now() - askedAt > LATEST;
  if (first || isLate) AccessibilityInfo.sendAccessibilityEvent(first?.heading ?? areas[0]!, 'focus');
  else landing = setTimeout(land, PAUSE);
}

/** Sends the reader to the heading of a screen or a sheet that has come. */
export function readFrom(area: View | null) {
  if (!area) return;
  const now = Date.now();
  if (now - askedAt > TOGETHER) areas = [];
  areas.push(area as Place);
  askedAt = now;
  clearTimeout(landing);
  landing = setTimeout(land, ARRIVAL);
}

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
    unsaid = unsaid.filter(({ news }) => news === 'assertive');
    return speakSoon();
  }
  const all = unsaid.map(({ words }) => words).join(', ');
  unsaid = [];
  if (all) AccessibilityInfo.announceForAccessibilityWithOptions(all, { queue: true });
}

/** Speaks a text that has come, or changed, by itself. Android does so on its own. */
export function Spoken({ words, news }: SpokenProps) {
  useEffect(() => {
    if (Platform.OS !== 'ios' || !words) return;
    unsaid.push({ words, news });
    speakSoon();
  }, [words, news]);
  return null;
}
