import { basename } from 'node:path';
import { fields } from '../fields';
import { noteAppData } from '../recycling';
import { Refusal } from '../Refusal';
import type { User } from '../seed/users';
import { receiveUpload } from '../uploads';
import type { Routes } from './Routes';

/** The user's record as the user may see it. */
export const profileOf = ({ password, ...profile }: User): Omit<User, 'password'> => profile;

/** `05-17-1990`, as the app sends a birthday, as a time without a zone: the same day wherever the phone is. */
function birthday(text: string): string | null {
  const [month, day, year] = text.split('-');
  const noon = `${year}-${month}-${day}T12:00:00`;
  return Number.isNaN(Date.parse(noon)) ? null : noon;
}

export const profileRoutes: Routes = (app, { state }) => {
  app.get('/users/profile', { schema: { querystring: fields({ email: 'text?' }) } }, ({ user, query: { email } }) => {
    if (!email || email.toLowerCase() === user.email) return { result: profileOf(user) };
    const other = state.users.find((one) => one.email === email.toLowerCase());
    if (!other) throw new Refusal('profile_user_not_found', 'There is no account with this e-mail address.');
    const { id, first_name, last_name, fullname, img } = other;
    return { result: { id, pk_accounts_id: id, email: other.email, first_name, last_name, fullname, img } };
  });

  const update = (user: User, changes: Partial<User>) => {
    Object.assign(user, changes);
    return { result: profileOf(user) };
  };

  const generalInfo = fields({
    first_name: 'text?',
    last_name: 'text?',
    fullname: 'text?',
    gender: 'text?',
    date_of_birth: 'text?',
  });
  app.patch('/users', { schema: { body: generalInfo } }, ({ user, body: { date_of_birth, ...changes } }) => {
    const given = date_of_birth ? birthday(date_of_birth) : null;
    if (given && user.date_of_birth && given.slice(0, 10) !== user.date_of_birth.slice(0, 10)) {
      throw new Refusal('date_of_birth_locked', 'Only support can change a date of birth.');
    }
    return update(user, { ...changes, date_of_birth: user.date_of_birth ?? given });
  });

  app.patch('/users/email', { schema: { body: fields({ email: 'text' }) } }, ({ user, body }) => {
    const email = body.email.trim().toLowerCase();
    if (state.users.some((other) => other !== user && other.email === email)) {
      throw new Refusal('email_already_use', 'This e-mail address has an account.');
    }
    return update(user, { email, email_verified: false, email_verify_in_progress: false });
  });

  for (const [path, body] of [
    ['/users/username', fields({ username: 'text' })],
    ['/users/language', fields({ lang: 'text' })],
    ['/users/currency', fields({ currency: 'text' })],
    ['/users/password', fields({ password: 'text' })],
  ] as const) {
    app.patch(path, { schema: { body } }, (request) => update(request.user, request.body as Partial<User>));
  }

  const preferences = fields({
    enable_push: 'flag?',
    enable_email: 'flag?',
    preferred_station: 'text?',
    recycling_habit: 'text?',
    hideGetStarted: 'flag?',
    push_notification_token: 'text?',
  });
  app.patch('/users/preferences', { schema: { body: preferences } }, ({ user, body }) => {
    const { push_notification_token = user.push_notification_token, ...changes } = body;
    return update(user, { push_notification_token, preferences: { ...user.preferences, ...changes } });
  });

  app.patch('/users/acceptTermOfUse', ({ user }) =>
    update(user, { app_data: { ...user.app_data, date_approve_term_of_user: new Date().toISOString() } }),
  );

  app.patch('/users/appData', { schema: { body: fields({ app_data: 'record' }) } }, ({ user, body }) => {
    noteAppData(state, user, body.app_data);
    return { result: profileOf(user) };
  });

  app.patch('/users/profile/picture', async (request) => {
    const { source } = await receiveUpload(request, state);
    if (!state.pictures.get(basename(source))?.type.startsWith('image/')) {
      throw new Refusal('invalid_upload', 'This file is not a picture.');
    }
    return update(request.user, { img: { source } });
  });
};
