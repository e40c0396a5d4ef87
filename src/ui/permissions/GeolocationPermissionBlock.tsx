import messages from '#/i18n/messages';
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

export const GeolocationPermissionBlock = (props: PermissionBlockProps) => <PermissionBlock texts={TEXTS} {...props} />;
