import { StyleSheet, View } from 'react-native';
import { PushNotificationsBlock } from '#/ui/PushNotificationsBlock';
import { colors, sizes } from '#/ui/theme/theme';
import { NoPackage } from '../components/NoPackage';
import { ThankYou } from '../components/ThankYou';
import { useBackToScanner } from '../useBackToScanner';
import { usePackageOfRoute, type KnownPackage } from '../usePackageOfRoute';

export function NewPackageReceipt(props: KnownPackage) {
  const { code } = usePackageOfRoute(props);
  const backToScanner = useBackToScanner();
  if (!code) return <NoPackage />;
  return (
    <View style={styles.screen}>
      <ThankYou onClose={backToScanner}>
        <PushNotificationsBlock />
      </ThankYou>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: sizes.SPACING_M, backgroundColor: colors.BACKGROUND_WHITE },
});
