import { useEffect, useEffectEvent, useRef, useState, type CSSProperties } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { loadWithRetries } from '../lazyComponent/loadWithRetries';
import type { PdfViewProps } from './types';

export type * from './types';

async function fill(holder: HTMLElement, uri: string, signal: AbortSignal, onPage: () => void) {
  const { drawPages } = await loadWithRetries(() => import('./drawPages.web'));
  for await (const page of drawPages(uri, (holder.clientWidth || innerWidth) * devicePixelRatio, signal)) {
    page.style.width = '100%';
    holder.append(page);
    onPage();
  }
}

export function PdfView({ uri, accessibilityLabel, onError, style }: PdfViewProps) {
  const pages = useRef<HTMLDivElement>(null);
  const [settled, setSettled] = useState<string>();
  const fail = useEffectEvent(() => {
    setSettled(uri);
    onError?.();
  });

  useEffect(() => {
    const holder = pages.current;
    if (!holder) return;
    const drawing = new AbortController();
    fill(holder, uri, drawing.signal, () => setSettled(uri)).catch(() => drawing.signal.aborted || fail());
    return () => {
      drawing.abort();
      holder.replaceChildren();
    };
  }, [uri]);

  return (
    <View style={style}>
      <div ref={pages} role="img" aria-label={accessibilityLabel} tabIndex={0} style={SCROLLER} />
      {settled !== uri && <ActivityIndicator aria-label={accessibilityLabel} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const SCROLLER: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'grid',
  alignContent: 'start',
  gap: 10,
  overflowY: 'auto',
};
