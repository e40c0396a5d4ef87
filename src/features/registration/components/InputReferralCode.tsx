import { StyleSheet, View } from 'react-native';
import { testID } from '#/core/testID';
import { DarkButton } from '#/features/signIn/components/DarkButton';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Button } from '#/ui/button/Button';
import type { FieldInput, FieldMeta } from '#/ui/form/fieldBinding';
import { InputTextWrapped } from '#/ui/inputs/InputText';
import { Icon } from '#/ui/picture/Icon';
import { BTN, H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = Omit<Draft, 'draft'> & {
  /** Its editor is open while there is one. */
  draft?: string;
  input?: FieldInput<string>;
  meta?: FieldMeta;
  /** A code that is neither among these nor refused has had no answer yet, and gets no mark. */
  acceptedCodes: unknown[];
};

/** One line with the friend's code, which opens to be changed. */
export function InputReferralCode({ input = {}, meta = {}, draft, acceptedCodes, ...editing }: Props) {
  const text = useText();
  const { value: code } = input;
  const error = typeof meta.error === 'object' ? text(meta.error) : meta.error;
  const { withCode, withoutCode } = messages.app.register.InputReferralCode.opener;
  return (
    <View style={[styles.frame, Boolean(error) && styles.refused]}>
      {draft === undefined ? (
        <AnalyticsTouchable
          testId={testID.onboarding_register_refferal_code}
          analyticsEvent={ANALYTICS_EVENTS.CREATE_ACCOUNT_CLICK_ADD_CODE}
          onPress={() => editing.onChangeDraft(code ?? '')}
          style={styles.opener}
        >
          {code ? (
            <>
              <PS numberOfLines={1} color={colors.TEXT_WHITE}>
                {text(withCode)} <BTN color={colors.TEXT_WHITE}>{code}</BTN>
              </PS>
              {error ? <Mark isAccepted={false} /> : acceptedCodes.includes(code) && <Mark isAccepted />}
            </>
          ) : (
            <H5 style={styles.question}>{text(withoutCode)}</H5>
          )}
        </AnalyticsTouchable>
      ) : (
        <ReferralEditor input={input} meta={meta} draft={draft} {...editing} />
      )}
      <PS role="alert" isVisible={Boolean(error)} style={styles.error}>
        {error}
      </PS>
    </View>
  );
}

const Mark = ({ isAccepted }: { isAccepted: boolean }) => (
  <View testID={isAccepted ? 'referral-accepted' : 'referral-refused'}>
    <Icon
      name={isAccepted ? 'check-circle' : 'cross-fill'}
      size={18}
      color={isAccepted ? colors.MAIN_GREEN_200 : colors.MAIN_RED_200}
    />
  </View>
);

type Draft = { draft: string; onChangeDraft: (draft?: string) => void; onSave: () => void };

type ReferralEditorProps = Draft & { input: FieldInput<string>; meta: FieldMeta };

/** Works on a draft: the service is asked about a code only when it is saved or sent. */
function ReferralEditor({ input, meta, draft, onChangeDraft, onSave }: ReferralEditorProps) {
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
  frame: { borderWidth: 1, borderRadius: sizes.RADIUS_M, borderColor: '#FFFFFF40', backgroundColor: '#101318B3' },
  refused: { borderColor: colors.BORDER_ERROR },
  opener: {
    minHeight: 46,
    ...inRow,
    justifyContent: 'center',
    gap: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
  },
  question: { color: colors.TEXT_WHITE, textAlign: 'center' },
  error: {
    paddingHorizontal: sizes.SPACING_S,
    paddingBottom: sizes.SPACING_S,
    color: colors.MAIN_RED_100,
    textAlign: 'center',
  },
  column: { gap: sizes.SPACING_XS, padding: sizes.SPACING_S },
  box: { borderRadius: sizes.RADIUS_M, backgroundColor: colors.BACKGROUND_WHITE },
  buttons: { flexDirection: 'row', gap: sizes.SPACING_XS },
  half: { flex: 1 },
});
