import { createContext, useRef, type ComponentProps } from 'react';
import type { ScrollView } from 'react-native';
import { ScrollContainer } from '../layout/ScrollContainer';

export const ScrollUp = createContext<(() => void) | undefined>(undefined);

/** A page that scrolls around a form. A refusal stands at its top, and is brought into view. */
export function FormPage(props: ComponentProps<typeof ScrollContainer>) {
  const scrollView = useRef<ScrollView>(null);
  return (
    <ScrollUp value={() => scrollView.current?.scrollTo({ y: 0 })}>
      <ScrollContainer keyboardAware ref={scrollView} {...props} />
    </ScrollUp>
  );
}
