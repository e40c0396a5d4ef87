import { createContext, use, useId, useLayoutEffect, useState, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { focus } from '#/platform/focus';
import { useBridgedContexts } from './ContextBridge';

type Sheet = { content: ReactNode; isLeaving: boolean };
type PlaceSheet = (id: string, sheet?: Sheet) => void;

const PlaceSheetContext = createContext<PlaceSheet>(() => {
  throw new Error('Sheets need a SheetHost around the app');
});

const CoverContext = createContext(false);

/** Whether a sheet lies over the caller. */
export const useIsCovered = () => use(CoverContext);

const OpenContext = createContext(false);

/** For the notices: whether a sheet lies under them. */
export const useIsOverSheet = () => use(OpenContext);

/** Holds the app and, over it, the open sheets. Only the last one opened can be reached, and `notices` above it. */
export function SheetHost({ children, notices }: PropsWithChildren<{ notices?: ReactNode }>) {
  const [sheets, setSheets] = useState<ReadonlyMap<string, Sheet>>(new Map());
  const [placeSheet] = useState<PlaceSheet>(() => (id: string, sheet?: Sheet) => {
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
      {[...sheets].map(([id, { content, isLeaving }]) => (
        <Layer key={id} isCovered={id !== top} isLeaving={isLeaving}>
          {content}
        </Layer>
      ))}
      <Layer isCovered={false}>
        <OpenContext value={sheets.size > 0}>{notices}</OpenContext>
      </Layer>
    </PlaceSheetContext>
  );
}

/** Draws its children in the host, over everything else. While they are leaving, they take no presses. */
export function Portal({ isLeaving = false, children }: PropsWithChildren<{ isLeaving?: boolean }>) {
  const placeSheet = use(PlaceSheetContext);
  const id = useId();
  const content = useBridgedContexts(children);
  // Before the event that changed the owner is over, and before anything is painted.
  useLayoutEffect(() => placeSheet(id, { content, isLeaving }), [placeSheet, id, content, isLeaving]);
  // A phone freezes a tab that was left, and ends only this kind of effect: the sheet would stay for good.
  useLayoutEffect(() => () => placeSheet(id), [placeSheet, id]);
  return null;
}

function Layer({
  isCovered,
  isLeaving = false,
  children,
}: PropsWithChildren<{ isCovered: boolean; isLeaving?: boolean }>) {
  return (
    <View
      // All below a leaving sheet is still covered.
      {...focus.inert(isCovered, isLeaving)}
      style={StyleSheet.absoluteFill}
      pointerEvents={isLeaving ? 'box-only' : 'box-none'}
    >
      <CoverContext value={isCovered}>{children}</CoverContext>
    </View>
  );
}
