import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputText } from '#/ui/form/InputText';
import { EmptyState } from '#/ui/layout/EmptyState';
import { KeyboardHeight } from '#/ui/layout/KeyboardHeight';
import { Illustration } from '#/ui/picture/Illustration';
import { setTestId } from '#/ui/setTestId';
import { P } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import type { BankOption } from '../forms/InputSelect';
import { OTHER_BANK } from '../forms/manualAccount';

type Props = { options?: BankOption[]; value?: string; onChange: ((value: string) => unknown) | undefined };

/** Finds a bank by its name and hands it to the form that asked. */
export function SelectBank({ options = [], onChange }: Props) {
  const text = useText();
  const navigation = useNavigation();

  function find(typed: string) {
    const name = typed.trim().toLowerCase();
    const found = options.filter(({ label }) => label.toLowerCase().includes(name));
    return found.length ? found : options.filter(({ value }) => value === OTHER_BANK);
  }

  function handleSelect(value: string) {
    // A second tap would close the form too.
    if (!onChange || !navigation.isFocused()) return;
    onChange(value);
    back();
  }

  return (
    <Form<{ bank?: string }> name="bank_form" onSubmit={() => undefined}>
      {({ values: { bank: inputValue = '' } }) => (
        <>
          <View style={styles.search}>
            <Field
              name="bank"
              component={InputText}
              label={text(messages.app.form.field.bank)}
              autoFocusProgrammatically
            />
          </View>
          {find(inputValue).length === 0 && <EmptyState title={text(messages.app.bankAccounts.adding.noBank)} />}
          <FlatList
            data={find(inputValue)}
            keyExtractor={({ value }) => value}
            initialNumToRender={20}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            ListFooterComponent={<KeyboardHeight />}
            renderItem={({ item: { label, value, image } }) => (
              <Touchable {...setTestId(label)} onPress={() => handleSelect(value)} style={styles.row}>
                {image ? <Illustration source={image} width={24} height={24} resizeMode="contain" /> : null}
                <P style={styles.label}>{label}</P>
              </Touchable>
            )}
          />
        </>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  search: { padding: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_XS },
  list: { paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_L },
  row: {
    ...inRow,
    gap: sizes.SPACING_S,
    paddingVertical: sizes.SPACING_BASE,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
  label: { flex: 1 },
});
