import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { permissions, type PermissionStatus } from '#/platform/permissions';
import type { CorePermissionsService } from '#/services/permissions/CorePermissionsService';
import { Button } from '../button/Button';
import { BUTTON_SIZE_TYPES } from '../button/buttonSchema';
import { sizes } from '../theme/theme';
import type { SetPermission } from './WithPermissionService';

export type PermissionBlockProps = {
  service: CorePermissionsService;
  status?: PermissionStatus;
  setPermission?: SetPermission;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** The button that asks for a permission or, when the system no longer asks, opens the phone's settings. */
export function PermissionBlockCore({ service, status, setPermission, styleWrapper }: PermissionBlockProps) {
  const text = useText();
  const canAsk = status === 'denied';

  async function ask() {
    const answer = await service.request();
    if (answer) setPermission?.(service.permission, answer);
  }
  const onPress = () => (canAsk ? ask() : permissions.openSettings(service.permission)).catch(() => undefined);

  return (
    <View style={[styles.wrapper, styleWrapper]}>
      <Button size={BUTTON_SIZE_TYPES.SMALL} styleWrapper={styles.button} onPress={onPress}>
        {text(canAsk ? messages.app.commons.navigation.continue : messages.app.withPermissions.core.openSettings)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { marginVertical: sizes.SPACING_M },
  button: { alignSelf: 'center' },
});
