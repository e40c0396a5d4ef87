export type Listener<Event> = (event: Event) => void;

/** Ends a subscription. */
export type Unsubscribe = () => void;

/** The listeners of one kind of event; a listener added twice hears it twice. */
export function createListeners<Event>() {
  const entries = new Set<{ listener: Listener<Event> }>();
  return {
    add(listener: Listener<Event>): Unsubscribe {
      const entry = { listener };
      entries.add(entry);
      return () => void entries.delete(entry);
    },
    tell(event: Event) {
      for (const { listener } of [...entries]) listener(event);
    },
  };
}
