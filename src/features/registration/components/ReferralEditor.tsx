import { StyleSheet, View } from 'react-native';
import { DarkButton } from '#/features/signIn/components/DarkButton';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import type { FieldInput, FieldMeta } from '#/ui/form/fieldBinding';
import { InputTextWrapped } from '#/ui/inputs/InputText';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

export type Draft = { draft: string; onChangeDraft: (draft?: string) => void; onSave: () => void };

type Props = Draft & { input: FieldInput<string>; meta: FieldMeta };

/** Works on a draft: the service is asked about a code only when it is saved or sent. */
export function ReferralEditor({ input, meta, draft, onChangeDraft, onSave }: Props) {
  const text = useText();

  const thenLeave = (change: () => void) => () => {
    change();
    if (meta.active) input.onBlur?.();
  };
  const save = thenLeave(onSave);

  const { commons, onboarding, register } = messages.app;
  const label = text(onboarding.createAccount.referral.label);
  return (
    <View style={styles.column}>
      <H5 {...silent} color={colors.TEXT_WHITE}>
        {label}
      </H5>
      <InputTextWrapped
        autoFocus
        showClearButton
        aria-label={label}
        placeholder={text(register.InputReferralCode.input.placeholder)}
        input={{ ...input, value: draft, onChange: onChangeDraft }}
        meta={{ active: meta.active }}
        styleWrapper={styles.box}
        onSubmitEditing={save}
      />
      <View style={styles.buttons}>
        <View style={styles.half}>
          <DarkButton onPress={thenLeave(() => onChangeDraft(undefined))}>{text(commons.navigation.cancel)}</DarkButton>
        </View>
        <View style={styles.half}>
          <Button
            disabled={draft.trim() === (input.value ?? '')}
            analyticsEvent={ANALYTICS_EVENTS.CREATE_ACCOUNT_CLICK_SAVE_CODE}
            onPress={save}
          >
            {text(commons.navigation.save)}
          </Button>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: sizes.SPACING_XS, padding: sizes.SPACING_S },
  box: { borderRadius: sizes.RADIUS_M, backgroundColor: colors.BACKGROUND_WHITE },
  buttons: { flexDirection: 'row', gap: sizes.SPACING_XS },
  half: { flex: 1 },
});
