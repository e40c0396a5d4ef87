import messages from '#/i18n/messages';
import { Heading } from '../text/Text';
import { PermissionBlock, type PermissionTexts } from './PermissionBlock';
import type { PermissionBlockProps } from './PermissionBlockCore';

const { enableCameraAccess, UserBlockedCamera, blocks } = messages.app.withPermissions;

const missing = { title: enableCameraAccess, description: UserBlockedCamera };

const TEXTS: PermissionTexts = {
  unavailable: missing,
  denied: missing,
  blocked: missing,
  granted: { title: blocks.camera.GRANTED.title },
};

export const CameraPermissionBlock = (props: PermissionBlockProps) => (
  <PermissionBlock Title={Heading} texts={TEXTS} {...props} />
);
