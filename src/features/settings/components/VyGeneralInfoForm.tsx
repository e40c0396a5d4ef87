import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { createPropertySelector, selectFirstName, selectLastName } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { createValidator } from '#/ui/form/createValidator';
import { VyInputDate } from '#/ui/form/date/VyInputDate';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { InputSelect } from '#/ui/form/InputSelect';
import { InputText } from '#/ui/form/InputText';
import { ifGiven } from '#/ui/form/rules';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { FormColumn } from './FormColumn';
import { SaveButton } from './SaveButton';
import { VySuccessModal } from './VySuccessModal';

const { commons, form, settings } = messages.app;
const { field } = form;

const LONGEST_NAME = 32;

const GENDERS = [
  { value: 'male', label: field.gender.man },
  { value: 'female', label: field.gender.woman },
  { value: 'nonBinary', label: field.gender.nonBinary },
  { value: 'other', label: field.gender.other },
  { value: 'unsure', label: field.gender.unsure },
  { value: 'preferNotToSay', label: field.gender.notSay },
];

const nameRules = [
  {
    validator: ifGiven((name) => name.length <= LONGEST_NAME),
    message: form.error.maxCharsAllowed,
    messageValues: { max: LONGEST_NAME },
  },
];
const validate = createValidator({ first_name: nameRules, last_name: nameRules });

const trim = (name: string) => name.trim();

const selectDateOfBirth = createPropertySelector('dateOfBirth');
const selectGender = createPropertySelector('gender');

type Values = { first_name: string; last_name: string; dateOfBirth: string; gender: string };

/** Name, gender and the birthday, which can be given only once. */
export function VyGeneralInfoForm() {
  const text = useText();
  const { run: updateProfile } = useRequest(UserActions.updateProfile);
  const storedGender = useSelect(selectGender) ?? '';
  const stored: Values = {
    first_name: useSelect(selectFirstName),
    last_name: useSelect(selectLastName) ?? '',
    dateOfBirth: useSelect(selectDateOfBirth) ?? '',
    gender: storedGender === 'undetermined' ? '' : storedGender,
  };
  const hasBirthday = Boolean(stored.dateOfBirth);

  async function save({ first_name, last_name, dateOfBirth, gender }: Values) {
    const fullname = `${first_name} ${last_name}`;
    const isBirthdayNew = !hasBirthday && Boolean(dateOfBirth);
    const birthday = isBirthdayNew && { date_of_birth: dateOfBirth };
    await updateProfile({ ...birthday, fullname, first_name, last_name, gender });
    if (isBirthdayNew) void MixpanelService.setUserProperty({ dateOfBirth });
  }

  return (
    <Form<Values> name="generalInfo" initialValues={stored} reinitialize validate={validate} onSubmit={save}>
      {({ error, pristine, submitting, submitSucceeded }) => (
        <FormColumn>
          <FormError error={error} />
          <Field
            name="first_name"
            component={InputText}
            label={text(field.firstName)}
            placeholder={text(settings.placeholder.name)}
            autoComplete="given-name"
            autoCapitalize="words"
            errorNoTouchedNeeded
            normalizeOnSubmit={trim}
            disabled={submitting}
          />
          <Field
            name="last_name"
            component={InputText}
            label={text(field.lastName)}
            placeholder={text(settings.placeholder.lastName)}
            autoComplete="family-name"
            autoCapitalize="words"
            errorNoTouchedNeeded
            normalizeOnSubmit={trim}
            disabled={submitting}
          />
          <View style={styles.birthday}>
            <Field
              name="dateOfBirth"
              component={VyInputDate}
              label={text(field.dateOfBirth)}
              placeholder={text(field.dateOfBirth.placeholder)}
              disabled={hasBirthday || submitting}
            />
            <PS color={colors.TEXT_GREY_MEDIUM}>
              {text(hasBirthday ? field.dateOfBirth.disabledInfo : field.dateOfBirth.info)}
            </PS>
          </View>
          <Field
            name="gender"
            component={InputSelect}
            label={text(field.gender)}
            placeholder={text(commons.list.select)}
            options={GENDERS.map(({ value, label }) => ({ value, label: text(label) }))}
            disabled={submitting}
          />
          <SaveButton>{text(settings.info.update)}</SaveButton>
          {pristine && submitSucceeded && (
            <VySuccessModal title={text(settings.info.update)} description={text(settings.info.success)} />
          )}
        </FormColumn>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ birthday: { gap: sizes.SPACING_XXS } });
