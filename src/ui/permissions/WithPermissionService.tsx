import { useDispatch } from 'react-redux';
import { selectPermissions } from '#/core/device/deviceSelectors';
import { DeviceActions, type PermissionServiceName } from '#/core/device/deviceSlice';
import { useSelect } from '#/core/store/useSelect';
import { addOptions } from '#/core/components/addOptions';
import { isComponent } from '#/core/components/componentKind';
import type { PermissionStatus } from '#/platform/permissions';
import type { CorePermissionsService } from '#/services/permissions/CorePermissionsService';

export type SetPermission = (permission: PermissionServiceName, status: PermissionStatus) => void;

export type ServiceProps = Pick<CorePermissionsService, 'status' | 'check' | 'request' | 'isGranted'> & {
  service: CorePermissionsService;
};

type Options = [service: CorePermissionsService, mapping?: (props: ServiceProps) => object];

/**
 * Gives a screen one permission: its status, and a request whose outcome the whole app learns of. The mapping chooses
 * the names that the screen sees.
 */
export const WithPermissionService = addOptions<Options>((Screen, options) => {
  const [service, mapping = (props: ServiceProps) => props] = options!;

  function PermissionProvider(props: object) {
    // `isGranted` answers anew each time, which the compiler's memo would prevent.
    'use no memo';
    const dispatch = useDispatch();
    const permissions = useSelect(selectPermissions);

    const setPermission: SetPermission = (permission, status) =>
      dispatch(DeviceActions.setPermission(permission, status));
    const request = async () => {
      const status = await service.request().catch(() => 'denied' as const);
      if (status) setPermission(service.permission, status);
      return status;
    };
    const status = permissions[service.permission];
    const { check, isGranted } = service;
    const permissionProps = mapping({ status, check, request, isGranted, service });

    return <Screen {...props} permissions={permissions} setPermission={setPermission} {...permissionProps} />;
  }
  // What is attached to the screen, such as its navigation options, stays visible from outside.
  return Object.assign(PermissionProvider, isComponent(Screen) && Screen);
});
