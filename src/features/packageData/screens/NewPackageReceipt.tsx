import { StyleSheet, View } from 'react-native';
import { colors, sizes } from '#/ui/theme/theme';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { NoPackage } from '../components/NoPackage';
import { ThankYou } from '../components/ThankYou';
import { useBackToScanner } from '../useBackToScanner';
import { usePackageOfRoute, type KnownPackage } from '../usePackageOfRoute';

function NewPackageReceiptScreen(props: KnownPackage) {
  const { code } = usePackageOfRoute(props);
  const backToScanner = useBackToScanner();
  if (!code) return <NoPackage />;
  return (
    <View style={styles.screen}>
      <ThankYou onClose={backToScanner} />
    </View>
  );
}

export const NewPackageReceipt = withStatusBarColor(NewPackageReceiptScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: sizes.SPACING_M, backgroundColor: colors.BACKGROUND_WHITE },
});
