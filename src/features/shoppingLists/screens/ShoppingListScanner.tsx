import type { ComponentType } from 'react';
import { View } from 'react-native';
import { back } from '#/core/navigation/navigationService';
import messages from '#/i18n/messages';
import { withCameraPermission } from '#/ui/permissions/withCameraPermission';
import { BackHeader } from '../components/BackHeader';
import { screenStyles } from '../components/screenStyles';

type Props = { onGoBack?: () => void };

function ListScanner({ onGoBack }: Props) {
  function leave() {
    back();
    onGoBack?.();
  }
  return (
    <View style={screenStyles.screen}>
      <BackHeader title={messages.app.shoppingList.scanner.title} onBack={leave} />
    </View>
  );
}

/** Only a header: scanned products reach a list through their card. */
export const ShoppingListScanner: ComponentType<Props> = withCameraPermission(ListScanner);
