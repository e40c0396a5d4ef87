import { useDispatch } from 'react-redux';
import { selectLocale } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useSelect } from '#/core/store/useSelect';
import { UserActions } from '#/core/user/userSlice';
import { signInAppData } from '#/features/signIn/signInAppData';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';

export type SignUpValues = { email: string; password: string; referralCode?: string };

/** The two steps that every screen takes to create an account. */
export function useSignUp(country: string, wantsNewsletter: boolean) {
  const dispatch = useDispatch();
  const text = useText();
  const lang = useSelect(selectLocale);
  const { run: send } = useRequest(UserActions.register);

  /** Also ahead of a social sign-in, which reads the newsletter choice from the store. */
  function updateUserPreferences() {
    dispatch(AppSettingsActions.setOnboardingRegistrationModalSeen(false));
    dispatch(
      UserActions.updatePreferencesSuccess({
        enabledPushNotifications: false,
        enabledEmailNotifications: wantsNewsletter,
      }),
    );
  }

  function register({ email, password, referralCode }: SignUpValues) {
    const name = text(messages.app.user.register.default.lastName);
    return send({
      fullname: name,
      first_name: '',
      last_name: name,
      email,
      password,
      lang,
      referral_code: referralCode || undefined,
      app_data: signInAppData(country),
      preferences: { enable_push: false, enable_email: wantsNewsletter },
    });
  }

  return { updateUserPreferences, register };
}
