import { useState } from 'react';
import { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { Popup } from '#/ui/modal/Popup';
import { colors } from '#/ui/theme/theme';
import { PackageScene } from '../drawings/PackageScene';
import { useAfter } from '#/core/time/useAfter';
import type { ControlScanToolkit } from './ControlScanToolkit';

const { title, description, buttons } = messages.app.confirmScan.overlays.INTRODUCTION;

/** Says what the control is for. */
export function OverlayIntroduction({ goTo }: ControlScanToolkit) {
  const text = useText();
  const [isOpen, setIsOpen] = useState(true);
  useAfter(!isOpen, 400, () => goTo(CONFIRM_SCAN_STATUSES.IDLE));
  return (
    <Popup
      isVisible={isOpen}
      image={<PackageScene packages={['carton', 'can']} icon="scanner" color={colors.BACKGROUND_GREEN_MEDIUM} />}
      title={text(title)}
      description={text(description)}
      buttonPrimaryText={text(buttons.goIt)}
      primaryTestId={testID.ControlScan_btn_gotIt}
      onPrimaryPress={() => setIsOpen(false)}
    />
  );
}
