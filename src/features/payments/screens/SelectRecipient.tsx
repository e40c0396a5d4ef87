import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnMount } from '#/core/components/useOnMount';
import { goBack } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import { isEmailAddress } from '#/core/text/isEmailAddress';
import { trimCopied } from '#/core/text/trimCopied';
import { selectIsOwnEmail } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputText } from '#/ui/form/InputText';
import { ifGiven, isGiven } from '#/ui/form/rules';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Loader } from '#/ui/Loader';
import { H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { RecipientCard } from '../components/RecipientCard';
import { getLatestRecipients, saveLatestRecipient, type RecipientRecord } from '../latestRecipients';
import { useRecipientLookup } from '../useRecipientLookup';

const { error } = messages.app.form;
const { category, notFound } = messages.app.selectRecipientScreen;
const { label, placeholder } = messages.app.transactionForm.fields.target.transfers;

type Props = { value?: string; onChange: ((recipient: RecipientRecord) => void) | undefined };

const validate = createValidator<{ isOwnEmail?: (email: string) => boolean }>((_values, { isOwnEmail }) => ({
  recipient: [
    { validator: isGiven, message: error.emailRequired },
    { validator: ifGiven(isEmailAddress), message: error.invalidEmail },
    { validator: ifGiven((email) => !isOwnEmail?.(email)), message: error.ownEmail },
  ],
}));

/** Finds the user that a transfer goes to, by e-mail address or among those chosen before. */
export function SelectRecipient({ value, onChange }: Props) {
  const text = useText();
  const navigation = useNavigation();
  const isOwnEmail = useSelect(selectIsOwnEmail);
  const { status, recipient, handleSearch, forget } = useRecipientLookup();
  const [latestRecipients, setLatestRecipients] = useState<RecipientRecord[]>([]);

  useOnMount(() => {
    if (value) void handleSearch(value);
    void getLatestRecipients().then(setLatestRecipients);
  });

  function finishSelecting(chosen: RecipientRecord) {
    // A second tap, or a lookup that ends after the user has left, would close the form too.
    if (!navigation.isFocused()) return;
    void saveLatestRecipient(chosen);
    if (!onChange) return;
    onChange(chosen);
    goBack();
  }

  /** The address may have changed hands since, so it is today's owner who is chosen. */
  async function chooseAgain(email: string, showInField: () => void) {
    const outcome = await handleSearch(email);
    if (outcome.recipient) finishSelecting(outcome.recipient);
    if (outcome.status === 'notFound') showInField();
  }

  return (
    <ScrollContainer contentContainerStyle={styles.content}>
      <Form<{ recipient: string }>
        name="recipient"
        initialValues={{ recipient: value || undefined }}
        validate={(values, form) => validate(values, { ...form, isOwnEmail })}
        onSubmit={(values) => void handleSearch(values.recipient)}
      >
        {({ values, submit, change }) => (
          <>
            <Field
              name="recipient"
              component={InputText}
              label={text(label)}
              placeholder={text(placeholder)}
              keyboardType="email-address"
              returnKeyType="search"
              submitBehavior="blurAndSubmit"
              autoFocusProgrammatically
              normalizator={trimCopied}
              onChangeMiddleware={() => {
                forget();
                return true;
              }}
              onSubmitEditing={submit}
            />
            {(recipient || status === 'running') && (
              <AccessibleView aria-live={recipient ? 'polite' : 'off'}>
                <H5 role="heading">{text(category.found)}</H5>
                {recipient ? (
                  <RecipientCard {...recipient} onPress={() => finishSelecting(recipient)} />
                ) : (
                  <Loader
                    aria-label={text(messages.app.commons.loading)}
                    color={colors.TEXT_GREEN}
                    style={styles.loader}
                  />
                )}
              </AccessibleView>
            )}
            {status === 'notFound' && (
              <PS role="alert">{`${text(notFound.part1)} ${values.recipient}. ${text(notFound.part2)}`}</PS>
            )}
            {latestRecipients.length > 0 && (
              <View>
                <H5 role="heading">{text(category.latest)}</H5>
                {latestRecipients.map((one) => (
                  <RecipientCard
                    key={one.id}
                    {...one}
                    onPress={() => chooseAgain(one.email, () => change('recipient', one.email))}
                  />
                ))}
              </View>
            )}
          </>
        )}
      </Form>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: sizes.SPACING_M, padding: sizes.SPACING_BASE },
  loader: { height: 76 },
});
