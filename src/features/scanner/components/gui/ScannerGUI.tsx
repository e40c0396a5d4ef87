import type { ComponentType } from 'react';
import { BarcodelessGUIBusy } from './BarcodelessGUIBusy';
import { BarcodelessGUIDefault } from './BarcodelessGUIDefault';
import { BarcodelessGUIError } from './BarcodelessGUIError';
import { GUIBusy } from './GUIBusy';
import { GUIDefault } from './GUIDefault';
import { SCANNER_GUI_VARIANTS, type GuiProps, type GuiVariant } from './guiVariants';

const { DEFAULT, BUSY, MLERROR, MLBUSY, MLDEFAULT } = SCANNER_GUI_VARIANTS;

const VARIANTS: Record<GuiVariant, ComponentType<GuiProps>> = {
  [DEFAULT]: GUIDefault,
  [BUSY]: GUIBusy,
  [MLERROR]: BarcodelessGUIError,
  [MLBUSY]: BarcodelessGUIBusy,
  [MLDEFAULT]: BarcodelessGUIDefault,
};

export function ScannerGUI({ variant, ...props }: GuiProps & { variant?: GuiVariant }) {
  const Variant = variant && VARIANTS[variant];
  return Variant && <Variant {...props} />;
}
