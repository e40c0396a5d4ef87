import { useRef, useState } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { MissingProduct } from '#/assets/illustrations/listDrawings';
import { SCANNER_STATUSES } from '#/core/constants';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { AboveKeyboard } from '#/ui/layout/AboveKeyboard';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Heading, PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { Footer } from '../components/Footer';
import { NameField } from '../components/NameField';
import { BackHeader } from '../components/BackHeader';
import { screenStyles } from '../components/screenStyles';
import { ShoppingListErrorPopup } from '../components/ShoppingListErrorPopup';
import { ShoppingListActions } from '../shoppingListSlice';
import { useLostList } from '../useLostList';

const texts = messages.app.shoppingList.scanner.manualAdd;

type Props = {
  code?: string;
  shoppingListId?: string;
  shoppingListName?: string;
  /** Tells the scanner that opened the screen how it has ended. */
  goTo?: (status: string, data: object) => unknown;
  onGoBack?: () => void;
};

/** Asks for the name of a barcode that the service doesn't know, and adds it to a list. */
export function AddProductScreen({ code, shoppingListId, shoppingListName, goTo, onGoBack }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const { run, isRunning } = useRequest(ShoppingListActions.scanShoppingAddProduct);
  const lostList = useLostList();
  const [name, setName] = useState('');
  const page = useRef<ScrollView>(null);

  const tellIdle = () => goTo?.(SCANNER_STATUSES.IDLE, { isSecondTimeIdle: true, onGoBack });
  const tellAdded = () =>
    goTo?.(SCANNER_STATUSES.SCAN_SUCCESS, { scannedProduct: { name, shoppingListName }, onGoBack });

  async function leave(tell: () => unknown) {
    await tell();
    back();
  }

  async function add() {
    if (!shoppingListId) return;
    keyboard.hide();
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_ADD_ITEM, {
      type: 'scanManually',
      packageName: name,
    });
    await run({ shoppingListId, products: [{ name, amount: 1, code }] }).then(
      () => leave(tellAdded),
      async (refusal) => {
        if (readRefusal(refusal).isCancelled || lostList.showIfLost(refusal)) return;
        tellRefusal(dispatch)(refusal);
        await leave(tellIdle);
      },
    );
  }

  return (
    <View style={screenStyles.screen}>
      <BackHeader
        onBack={() => {
          tellIdle();
          keyboard.hide();
          back();
        }}
      />
      <ScrollContainer
        ref={page}
        // The keyboard leaves a small phone no room for the field below the texts.
        onLayout={() => page.current?.scrollToEnd({ animated: false })}
        contentContainerStyle={styles.content}
      >
        <MissingProduct />
        <Heading style={styles.title}>{text(texts.title)}</Heading>
        <PS style={styles.text}>{text(texts.text)}</PS>
        <NameField isActive autoFocus value={name} onChangeText={setName} placeholder={text(texts.hint)} />
      </ScrollContainer>
      <AboveKeyboard>
        <Footer>
          <Button disabled={!name || !shoppingListId} inProgress={isRunning} onPress={() => void add()}>
            {text(texts.add)}
          </Button>
        </Footer>
      </AboveKeyboard>
      <ShoppingListErrorPopup {...lostList.popup} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', padding: sizes.SPACING_BASE },
  title: { marginTop: sizes.SPACING_M, textAlign: 'center' },
  text: { marginTop: sizes.SPACING_XS, marginBottom: sizes.SPACING_M, textAlign: 'center' },
});
