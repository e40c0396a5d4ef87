import { View } from 'react-native';
import { back } from '#/core/navigation/navigationService';
import messages from '#/i18n/messages';
import { withCameraPermission } from '#/ui/permissions/withCameraPermission';
import { OwnHeader } from '../components/OwnHeader';
import { screenStyles } from '../components/screenStyles';

function ListScanner({ route: { params } }: { route: { params?: { onGoBack?: () => void } } }) {
  function leave() {
    back();
    params?.onGoBack?.();
  }
  return (
    <View style={screenStyles.screen}>
      <OwnHeader title={messages.app.shoppingList.scanner.title} onBack={leave} />
    </View>
  );
}

/** Only a header: scanned products reach a list through their card. */
export const ShoppingListScanner = withCameraPermission(ListScanner);
