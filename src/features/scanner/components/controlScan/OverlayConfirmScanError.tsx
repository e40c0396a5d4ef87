import { useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { CONFIRM_SCAN_STATUSES } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { PackageScene } from '../drawings/PackageScene';
import { useAfter } from '#/core/time/useAfter';
import type { ControlScanToolkit } from './ControlScanToolkit';

/** Says why the package was no proof. Other failures have had their popup already. */
export function OverlayConfirmScanError({ goTo, goToData }: ControlScanToolkit) {
  const text = useText();
  const { message: title, text: description } = readRefusal(goToData?.errorData);
  const [isOpen, setIsOpen] = useState(Boolean(title));
  useAfter(!isOpen, 550, () => goTo(CONFIRM_SCAN_STATUSES.IDLE));
  return (
    <BottomPopup
      isVisible={isOpen}
      image={<PackageScene packages={['carton']} icon="warning" />}
      title={title}
      description={description}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={() => setIsOpen(false)}
    />
  );
}
