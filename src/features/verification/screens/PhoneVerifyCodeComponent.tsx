import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PROFILE, SETTINGS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isPhoneVerified, selectPhoneRaw } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Bold } from '#/ui/text/Bold';
import { H1, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { CodeField } from '../components/CodeField';
import { CodeForm } from '../components/CodeForm';
import { KeyboardBar } from '../components/KeyboardBar';
import { PhoneCodeSheets, type SheetName } from '../components/sheets/PhoneCodeSheets';
import { phoneReturnRoute } from '../flowRoutes';
import { returnTo, type StackNavigation } from '../returnTo';

const texts = messages.app.phoneVerification;

/** Of the button under the code and of what stands on the keyboard. */
const BELOW_CODE = 120;

type Props = { mode?: string; number?: string; /** When the code was sent. */ sentAt?: number };

/** Takes the code that has been sent to the phone. It may be in the history still: another code begins it anew. */
export const PhoneVerifyCodeComponent = ({ sentAt, ...props }: Props) => <SentCode key={sentAt} {...props} />;

function SentCode({ mode, number: givenNumber }: Omit<Props, 'sentAt'>) {
  const navigation = useNavigation<StackNavigation>();
  const dispatch = useDispatch();
  const text = useText();
  const isVerified = useSelect(isPhoneVerified);
  const storedNumber = useSelect(selectPhoneRaw);
  const [sheet, setSheet] = useState<SheetName>();
  const number = givenNumber ?? storedNumber;
  const flowEnd = phoneReturnRoute(mode);
  // Settings that were opened outside the profile have none to go back to.
  const returnRoute = flowEnd === PROFILE && !navigation.getState().routeNames.includes(PROFILE) ? SETTINGS : flowEnd;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VyHeaderTitle title={messages.app.phoneVerifyScreen.header.title} />,
      headerLeft: () => <VyHeaderBackButton onPress={() => returnTo(returnRoute, navigation)} />,
      headerRight: () => <HeaderInfo icon="help" onPress={() => setSheet('help')} />,
    });
  }, [navigation, returnRoute]);

  function finish(tell: () => void) {
    returnTo(returnRoute, navigation);
    // The settings have a place for it; those that another screen closes can't show it any more.
    if (returnRoute === SETTINGS) dispatch(UserActions.setShouldShowPhoneVerifyNotification(true));
    else tell();
  }

  return (
    <CodeForm
      name="codeForm"
      check={UserActions.verifyPhone}
      successText={messages.app.phoneVerifyCode.successNotification}
      isVerified={isVerified}
      onVerified={finish}
    >
      {({ values, invalid, submitting, submit, reset }) => (
        <View style={styles.screen}>
          <ScrollContainer keyboardAware extraScrollHeight={BELOW_CODE} contentContainerStyle={styles.column}>
            <View style={styles.group}>
              <H1 style={styles.centred}>{text(texts.enterCode)}</H1>
              <P style={styles.centred}>
                {text(texts.weSentCodeTo)} <Bold>{number}</Bold>
                {text(texts.enterItHere)}
              </P>
            </View>
            <CodeField />
            <View style={styles.group}>
              <Button disabled={invalid || submitting} inProgress={submitting} onPress={submit}>
                {text(texts.submit)}
              </Button>
              <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => setSheet('checkPhone')}>
                {text(texts.notWorking)}
              </Button>
            </View>
          </ScrollContainer>
          <KeyboardBar closeText={text(messages.app.settings.phonenumber.verifiedBottomSheet.btn)} />
          <PhoneCodeSheets number={number} code={values.code} shown={sheet} show={setSheet} onNewCode={reset} />
        </View>
      )}
    </CodeForm>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { gap: sizes.SPACING_M, padding: sizes.SPACING_M },
  group: { gap: sizes.SPACING_S },
  centred: { textAlign: 'center' },
});
