import messages from '#/i18n/messages';
import { H2 } from '../text/Text';
import { PermissionBlock, type PermissionTexts } from './PermissionBlock';
import type { PermissionBlockProps } from './PermissionBlockCore';

const { enableCameraLocationAccess, UserBlockedCamera, oldUserBlockedCamera, blocks } = messages.app.withPermissions;

const missing = { title: enableCameraLocationAccess, description: UserBlockedCamera };

const TEXTS: PermissionTexts = {
  unavailable: missing,
  denied: missing,
  blocked: { title: enableCameraLocationAccess, description: oldUserBlockedCamera },
  granted: { title: blocks.geolocation.GRANTED.title },
};

export const GeolocationPermissionBlock = (props: PermissionBlockProps) => (
  <PermissionBlock Title={H2} texts={TEXTS} {...props} />
);
