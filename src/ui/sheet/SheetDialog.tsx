import { useEffect, useRef, useState, type PropsWithChildren } from 'react';
import { StyleSheet, type View } from 'react-native';
import { drawInSight } from '#/platform/drawInSight';
import { moveScreenReaderTo } from '#/platform/screenReader';
import { AccessibleView } from '../layout/AccessibleView';
import { SetDialogName } from '../text/DialogName';

type Props = PropsWithChildren<{
  /** In place of its first heading. */
  label?: string;
  onEscape?: () => void;
}>;

/** What a screen reader meets as a dialog. In a browser the focus moves into it, and back where it was at the end. */
export function SheetDialog({ label, onEscape, children, ...props }: Props) {
  const ref = useRef<View>(null);
  const [name, setName] = useState<string>();
  useEffect(() => drawInSight(ref.current), []);
  useEffect(() => {
    const opener = globalThis.document?.activeElement as HTMLElement | null | undefined;
    // Scrolling to a sheet that is still below the window's edge would move the whole page.
    (ref.current as unknown as HTMLElement | null)?.focus?.({ preventScroll: true });
    moveScreenReaderTo(ref.current, true);
    return () => opener?.focus({ preventScroll: true });
  }, []);

  return (
    <AccessibleView
      ref={ref}
      role="dialog"
      aria-modal
      aria-label={label ?? name}
      tabIndex={-1}
      onAccessibilityEscape={onEscape}
      style={styles.dialog}
      {...props}
    >
      <SetDialogName value={setName}>{children}</SetDialogName>
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  // It gets the focus only to hand it on, so a browser's ring around it would mean nothing.
  dialog: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
});
