import { PERMISSION_TYPES_FOR_HOC } from '#/services/permissions/gateKinds';
import { WithPermissions } from './WithPermissions';

/** Holds a screen back until it may use the camera. */
export const withCameraPermission = WithPermissions({
  permissions: [{ type: PERMISSION_TYPES_FOR_HOC.CAMERA, required: true, fullScreen: true }],
});
