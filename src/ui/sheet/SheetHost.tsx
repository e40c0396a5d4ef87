import {
  createContext,
  use,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';

type PlaceSheet = (id: string, sheet?: ReactNode) => void;

const PlaceSheetContext = createContext<PlaceSheet>(() => {
  throw new Error('Sheets need a SheetHost around the app');
});

const CoverContext = createContext(false);

/** Whether a sheet lies over the caller. */
export const useIsCovered = () => use(CoverContext);

/** Holds the app and, over it, the open sheets. Only the last one opened can be reached. */
export function SheetHost({ children }: PropsWithChildren) {
  const [sheets, setSheets] = useState<ReadonlyMap<string, ReactNode>>(new Map());
  const [placeSheet] = useState<PlaceSheet>(() => (id: string, sheet?: ReactNode) => {
    setSheets((current) => {
      const next = new Map(current);
      if (sheet) next.set(id, sheet);
      else next.delete(id);
      return next;
    });
  });
  const top = [...sheets.keys()].at(-1);

  return (
    <PlaceSheetContext value={placeSheet}>
      <Layer isCovered={sheets.size > 0}>{children}</Layer>
      {[...sheets].map(([id, sheet]) => (
        <Layer key={id} isCovered={id !== top}>
          {sheet}
        </Layer>
      ))}
    </PlaceSheetContext>
  );
}

/** Draws its children in the host, over everything else. */
export function OverApp({ children }: PropsWithChildren) {
  const placeSheet = use(PlaceSheetContext);
  const id = useId();
  useEffect(() => placeSheet(id, children), [placeSheet, id, children]);
  useEffect(() => () => placeSheet(id), [placeSheet, id]);
  return null;
}

function Layer({ isCovered, children }: PropsWithChildren<{ isCovered: boolean }>) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    // Browsers only: neither the keyboard nor a screen reader gets in.
    if (ref.current && 'inert' in ref.current) ref.current.inert = isCovered;
  }, [isCovered]);

  return (
    <View
      ref={ref}
      style={StyleSheet.absoluteFill}
      pointerEvents="box-none"
      accessibilityElementsHidden={isCovered}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
    >
      <CoverContext value={isCovered}>{children}</CoverContext>
    </View>
  );
}
