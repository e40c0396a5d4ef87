import { StyleSheet, View } from 'react-native';
import { AgeDrawing } from '#/assets/illustrations/AgeDrawing';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { birthdayChange, shownAgeLimit } from '../ageRestriction';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { VyInputDate } from '#/ui/form/date/VyInputDate';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import type { FormStatus } from '#/ui/form/useFormStatus';
import { H4, PS } from '#/ui/text/Text';
import { inRow, outlined, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import type { ProductScan } from '../ProductScan';

const {
  commons: { navigation },
  form: { field },
  scanner: {
    productCard: { ageRestricted, ageRestriction },
  },
} = messages.app;

/** As "MM-DD-YYYY". */
type Birthday = { dateOfBirth: string };

/** Asks for the user's birthday before a card shows what not everybody may see. It can be given only once. */
export function AgeRestriction({ scan = {} }: { scan?: ProductScan }) {
  const text = useText();
  const { run: updateProfile } = useRequest(UserActions.updateProfile);
  const { showBirthdayPicker } = useSelect(selectCheckUserRestrictedView, { scan });
  if (!showBirthdayPicker) return null;

  const save = ({ dateOfBirth }: Birthday) =>
    updateProfile(birthdayChange(dateOfBirth, scan), () => MixpanelService.setUserProperty({ dateOfBirth }));

  function confirm({ submit, reset }: FormStatus<Birthday>) {
    const { title, desc } = ageRestriction.confirmationModal;
    alert(text(title), text(desc), [
      { text: text(navigation.yes), onPress: submit },
      { text: text(navigation.cancel), style: 'cancel', onPress: reset },
    ]);
  }

  return (
    <View style={styles.box}>
      <Form<Birthday> name="ageRestrictionForm" onSubmit={save}>
        {(form) => (
          <>
            <View style={styles.row}>
              <View style={styles.texts}>
                <H4>{text(ageRestricted.title)}</H4>
                <PS>{text(ageRestricted.desc, { age: shownAgeLimit(scan) })}</PS>
              </View>
              <AgeDrawing mark={form.pristine ? 'question' : 'check'} />
            </View>
            <FormError error={form.error} />
            <Field name="dateOfBirth" component={VyInputDate} placeholder={text(field.dateOfBirth.placeholder)} />
            <View style={styles.row}>
              <Button
                isHalf
                variant={BUTTON_VARIANTS.SECONDARY}
                onPress={IntercomService.openLearnMoreAgeRestrictionArticle}
              >
                {text(ageRestricted.secondaryAction)}
              </Button>
              <Button
                isHalf
                testId="button-submit-age"
                disabled={form.pristine || form.invalid}
                inProgress={form.submitting}
                onPress={() => confirm(form)}
              >
                {text(ageRestricted.primaryAction)}
              </Button>
            </View>
          </>
        )}
      </Form>
    </View>
  );
}
export default AgeRestriction;

const styles = StyleSheet.create({
  box: {
    width: '100%',
    gap: sizes.SPACING_S,
    marginTop: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
  },
  row: { ...inRow, gap: sizes.SPACING_S },
  texts: { flex: 1, gap: sizes.SPACING_XXS },
});
