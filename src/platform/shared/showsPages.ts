import { Platform, TurboModuleRegistry, type TurboModule } from 'react-native';

type DeviceInfo = TurboModule & { getUserAgentSync(): string };

/**
 * Users can switch off Android's System WebView. The first page would then end the app. Without it a phone has only the
 * system's own name for a browser. The module's package would go on telling that once it is switched on again.
 */
export const showsPages = () =>
  Platform.OS !== 'android' ||
  !TurboModuleRegistry.get<DeviceInfo>('RNDeviceInfo')?.getUserAgentSync().startsWith('Dalvik');
