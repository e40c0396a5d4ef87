import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { goBack } from '#/core/navigation/navigationService';
import { usePreventBack } from '#/core/navigation/usePreventBack';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { askUser } from '#/ui/askUser';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputSelectList } from '#/ui/form/InputSelectList';
import { InputTextMultiline } from '#/ui/form/InputTextMultiline';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { CheckboxLine } from '#/ui/listItems/CheckboxLine';
import { Bold } from '#/ui/text/Bold';
import { H2, H4, P, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';

const { commons, deleteAccount: texts } = messages.app;

const REASONS = [
  'small_rewards',
  'forgot_to_use',
  'app_not_work',
  'many_bugs',
  'hard_to_use',
  'app_is_boring',
  'lack_of_recycle_info',
  'other_reason',
] as const;

type Values = { reasons: string[]; description: string };

const NOTHING_SAID: Values = { reasons: [], description: '' };

/** Asks why, and deletes the account for good. */
export function DeleteAccount() {
  const dispatch = useDispatch();
  const text = useText();
  const { run: deleteAccount, isRunning } = useRequest(UserActions.deleteAccount, () => undefined);
  usePreventBack(isRunning);

  async function confirm(submit: () => void) {
    const isSure = await askUser(text(texts.confirm.title), text(texts.confirm.decs), [
      { text: text(texts.confirm.option), style: 'destructive' },
      { text: text(commons.navigation.cancel), style: 'cancel' },
    ]);
    if (isSure) submit();
    else void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DELETE_ACCOUNT_CANCEL_CONFIRMATION);
  }

  async function send({ reasons, description }: Values) {
    const feedback = { selectedOptions: reasons, comment: description };
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.DELETE_ACCOUNT_CONFIRM_DELETION, feedback);
    await deleteAccount({ reasons, ...(description && { description }) }).catch(tellRefusal(dispatch));
  }

  return (
    <Form<Values> name="ReportStation" initialValues={NOTHING_SAID} onSubmit={send}>
      {({ submitting, submit }) => (
        <View style={styles.screen}>
          <ScrollContainer keyboardAware contentContainerStyle={styles.column}>
            <H2>{text(texts.pageHeading)}</H2>
            <P>
              <Bold>{text(texts.desc1)}</Bold>
              {`\n${text(texts.desc2)}`}
            </P>
            <View style={styles.question}>
              <H4>{text(texts.subHeading)}</H4>
              <PS color={colors.TEXT_GREY_LIGHT}>{text(texts.optionDesc)}</PS>
            </View>
            <Field
              name="reasons"
              component={InputSelectList}
              withSelectAll={false}
              options={REASONS.map((value) => ({ value, label: text(texts.options[value]) }))}
              renderListItem={({ label, isChecked, onPress }) => (
                <CheckboxLine label={label} value={isChecked} onPress={onPress} styleWrapper={styles.reason} />
              )}
            />
            <Field
              name="description"
              component={InputTextMultiline}
              placeholder={text(texts.optionHint)}
              aria-label={text(texts.optionHint)}
              submitBehavior="blurAndSubmit"
            />
          </ScrollContainer>
          <View style={styles.buttons}>
            <Button
              styleWrapper={styles.danger}
              analyticsEvent={ANALYTICS_EVENTS.DELETE_ACCOUNT_CLICK_DELETE_CTA_BUTTON}
              inProgress={submitting}
              onPress={() => void confirm(submit)}
            >
              {text(texts.button)}
            </Button>
            <Button
              variant={BUTTON_VARIANTS.SECONDARY}
              styleText={!submitting && styles.cancelText}
              disabled={submitting}
              analyticsEvent={ANALYTICS_EVENTS.DELETE_ACCOUNT_CLICK_CANCEL_BUTTON}
              onPress={goBack}
            >
              {text(commons.navigation.cancel)}
            </Button>
          </View>
        </View>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  column: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
  question: { marginTop: sizes.SPACING_S },
  reason: { paddingVertical: sizes.SPACING_S },
  buttons: { gap: 15, padding: sizes.SPACING_BASE, borderTopWidth: 1, borderTopColor: colors.BORDER_GREY },
  danger: { borderColor: colors.BRAND_RED, backgroundColor: colors.BRAND_RED },
  cancelText: { color: colors.TEXT_BLACK },
});
