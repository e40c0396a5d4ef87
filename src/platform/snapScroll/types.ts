import type { ReactNode, Ref } from 'react';

export interface SnapScrollHandle {
  showPage(index: number, isAnimated?: boolean): void;
}

export interface SnapScrollProps {
  ref?: Ref<SnapScrollHandle>;
  pageWidth: number;
  /** Free before the first page and after the last; the neighbours show there. */
  inset?: number;
  /** How far the row has moved, in pages: 1.5 is half-way from the second to the third. */
  onMove?: (position: number) => void;
  /** For a browser. A phone's reader would stop at the row, to say what is read with its pages. */
  accessibilityLabel?: string;
  /** A page each. */
  children: ReactNode;
}
