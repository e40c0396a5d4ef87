import { StyleSheet, View } from 'react-native';
import { addOptions } from '#/core/components/addOptions';
import { isComponent } from '#/core/components/componentKind';
import type { PermissionStatus } from '#/platform/permissions';
import { CameraPermissionsService } from '#/services/permissions/CameraPermissionsService';
import { PERMISSION_TYPES_FOR_HOC } from '#/services/permissions/gateKinds';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { CameraPermissionBlock } from './CameraPermissionBlock';
import { GeolocationPermissionBlock } from './GeolocationPermissionBlock';
import { PermissionPage } from './PermissionPage';
import { WithPermissionService, type ServiceProps, type SetPermission } from './WithPermissionService';

type GateKind = (typeof PERMISSION_TYPES_FOR_HOC)[keyof typeof PERMISSION_TYPES_FOR_HOC];

type Options = {
  permissions: { type: GateKind; required: boolean; fullScreen: boolean }[];
  /** Hears what users answer when they are asked for one here. */
  onAnswer?: SetPermission;
};

type GateProps = {
  cameraPermissionStatus?: PermissionStatus;
  isCameraPermissionGranted: boolean;
  locationPermissionStatus?: PermissionStatus;
  isLocationPermissionGranted: boolean;
  setPermission: SetPermission;
};

const withCamera = WithPermissionService([
  CameraPermissionsService,
  ({ status, isGranted }: ServiceProps) => ({
    cameraPermissionStatus: status,
    isCameraPermissionGranted: isGranted(),
  }),
]);

const withLocation = WithPermissionService([
  LocationPermissionsService,
  ({ status, isGranted }: ServiceProps) => ({
    locationPermissionStatus: status,
    isLocationPermissionGranted: isGranted(),
  }),
]);

const isRefused = (status?: PermissionStatus) => status === 'denied' || status === 'blocked';

/** The camera comes first, whichever permission the screen asks for. */
function MissingPermission(props: GateProps) {
  const { cameraPermissionStatus: camera, locationPermissionStatus: location, setPermission } = props;
  if (isRefused(camera)) {
    return <CameraPermissionBlock status={camera} service={CameraPermissionsService} setPermission={setPermission} />;
  }
  if (isRefused(location)) {
    return (
      <GeolocationPermissionBlock
        status={location}
        service={LocationPermissionsService}
        setPermission={setPermission}
      />
    );
  }
  return null;
}

/** Holds a screen back until the permissions that it requires are granted. */
export const WithPermissions = addOptions<Options>((Screen, options) => {
  const isRequired = (kind: GateKind) => Boolean(options!.permissions.find(({ type }) => type === kind)?.required);
  const needsCamera = isRequired(PERMISSION_TYPES_FOR_HOC.CAMERA);
  const needsLocation = isRequired(PERMISSION_TYPES_FOR_HOC.GEOLOCATION);

  function PermissionGate(props: GateProps) {
    const isMissing =
      (needsCamera && !props.isCameraPermissionGranted) || (needsLocation && !props.isLocationPermissionGranted);
    if (!isMissing) return <Screen {...props} />;
    // The phone has yet to answer, and mostly the camera is next.
    if (!props.cameraPermissionStatus && !props.locationPermissionStatus) return <View style={styles.unanswered} />;
    const setPermission: SetPermission = (...answer) => {
      options!.onAnswer?.(...answer);
      props.setPermission(...answer);
    };
    return (
      <PermissionPage>
        <MissingPermission {...props} setPermission={setPermission} />
      </PermissionPage>
    );
  }
  return withCamera(withLocation(Object.assign(PermissionGate, isComponent(Screen) && Screen)));
});

const styles = StyleSheet.create({ unanswered: { flex: 1, backgroundColor: 'black' } });
