import { useState } from 'react';
import { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { useHeaderText } from '#/ui/header/useHeaderText';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { PackageScene } from '../drawings/PackageScene';
import { useAfter } from '#/core/time/useAfter';
import type { ControlScanToolkit } from './ControlScanToolkit';

type Text = string | TextDescriptor;
type Refusal = { errors?: { _error?: Text; errorExtra?: { text?: Text } | null } };

/** Says why the package was no proof. Other failures have had their popup already. */
export function OverlayConfirmScanError({ goTo, goToData: { errorData } }: ControlScanToolkit) {
  const text = useText();
  const write = useHeaderText();
  const { _error: title, errorExtra } = (errorData as Refusal | undefined)?.errors ?? {};
  const [isOpen, setIsOpen] = useState(Boolean(title));
  useAfter(!isOpen, 550, () => goTo(CONFIRM_SCAN_STATUSES.IDLE));
  return (
    <BottomPopup
      isVisible={isOpen}
      image={<PackageScene packages={['carton']} icon="warning" />}
      title={title && write(title)}
      description={errorExtra?.text && write(errorExtra.text)}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={() => setIsOpen(false)}
    />
  );
}
