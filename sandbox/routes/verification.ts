import { redeemCode, sendCode } from '../codes';
import { fields } from '../fields';
import { newId } from '../newId';
import { Refusal } from '../Refusal';
import { OPEN, type Routes } from './Routes';

const MINUTE = 60 * 1000;
const DIGITS = 4;

const PHONE = { purpose: 'Verify phone number', life: 5 * MINUTE };
const GUEST_PHONE = { ...PHONE, purpose: 'Verify a guest’s phone number' };
const EMAIL = { purpose: 'Verify e-mail address', life: 60 * MINUTE };

const withPhone = { schema: { body: fields({ phone: 'text' }) } };
const withCode = { schema: { body: fields({ code: 'text' }) } };

export const verificationRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;

  function sendSms(phone: string, { purpose }: typeof PHONE) {
    if (!/^\+[1-9]\d{7,14}$/.test(phone)) throw new Refusal('phone_format_wrong', 'This is not a valid phone number.');
    sendCode(sandbox, phone, purpose, DIGITS);
  }

  function redeem(to: string, { purpose, life }: typeof PHONE, code: string) {
    const verdict = redeemCode(sandbox, to, purpose, code, life);
    if (verdict === 'WRONG') throw new Refusal('wrong_code', 'The code is wrong.');
    if (verdict === 'EXPIRED') throw new Refusal('code_expired', 'The code has expired.');
  }

  app.post('/phones/verify', { ...OPEN, ...withPhone }, ({ body }) => {
    sendSms(body.phone, GUEST_PHONE);
    return { result: newId() };
  });

  app.post('/phones/verify/check', { ...OPEN, ...withCode }, ({ body: { code } }) => {
    const sent = state.messages.findLast((message) => message.purpose === GUEST_PHONE.purpose && message.code === code);
    redeem(sent?.to ?? '', GUEST_PHONE, code);
    return { result: true };
  });

  app.post('/users/phone', withPhone, ({ user, body: { phone } }) => {
    if (state.users.some((other) => other !== user && other.phone === phone && other.phone_verified)) {
      throw new Refusal('phone_already_use', 'This phone number has an account.');
    }
    sendSms(phone, PHONE);
    Object.assign(user, { phone, phone_verified: false });
    return { result: true };
  });

  app.get('/users/phone/verify', ({ user }) => {
    sendSms(user.phone, PHONE);
    return { result: newId() };
  });

  app.post('/users/phone/verify', withCode, ({ user, body }) => {
    redeem(user.phone, PHONE, body.code);
    user.phone_verified = true;
    return { result: true };
  });

  app.get('/users/email/verify', ({ user }) => {
    sendCode(sandbox, user.email, EMAIL.purpose, DIGITS, 'verify-email');
    user.email_verify_in_progress = true;
    return { result: newId() };
  });

  app.post('/users/email/verify', withCode, ({ user, body }) => {
    redeem(user.email, EMAIL, body.code);
    Object.assign(user, { email_verified: true, email_verify_in_progress: false });
    return { result: true };
  });
};
