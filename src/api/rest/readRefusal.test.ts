import { Cancelled } from '#/core/workflow/Cancelled';
import messages from '#/i18n/messages';
import { formError, SERVER_NOT_AVAILABLE } from './handleError';
import { readRefusal } from './readRefusal';
import { offlineRefusal } from './Refusal';
import { NO_INTERNET_CONNECTION } from './request';

const SILENT = {
  isCancelled: false,
  isServiceDown: false,
  isFinal: false,
  isUnconfirmed: false,
  isOffline: false,
  message: '',
  fieldErrors: {},
  extra: {},
};
const { title, description } = messages.app.confirmScan.errors.NOT_SUPPORTED_MATERIAL;
const explained = { title: 'Too close', text: 'There is one already' };

test.each([
  [
    'the service’s refusal',
    formError({
      errorStr: 'No',
      errorCode: 'too_close',
      errorFull: { name: 'taken' },
      errorExtra: explained,
      isFinal: true,
    }),
    {
      ...explained,
      isFinal: true,
      message: 'No',
      code: 'too_close',
      fieldErrors: { name: 'taken' },
      extra: explained,
    },
  ],
  [
    'a code without a text',
    formError({ errorStr: 'odd', errorCode: 'odd', isFinal: true }),
    { isFinal: true, code: 'odd' },
  ],
  [
    'a service in trouble',
    formError({ errorStr: SERVER_NOT_AVAILABLE, errorCode: SERVER_NOT_AVAILABLE }),
    { isServiceDown: true, code: SERVER_NOT_AVAILABLE },
  ],
  ['a lost connection', formError({}), {}],
  ['being offline', offlineRefusal().answer, { isOffline: true, message: 'Please check your internet connection' }],
  ['being offline over gRPC', new Error(NO_INTERNET_CONNECTION), { isOffline: true }],
  [
    'the app’s own refusal',
    { errors: { _error: title, errorExtra: { text: description }, isFinal: true } },
    {
      isFinal: true,
      message: 'Please try again with another package',
      text: 'The packaging material cannot be recycled at this location.',
      extra: { text: description },
    },
  ],
  ['a bare text', 'Too dark', { message: 'Too dark' }],
  ['a program’s error', new TypeError('x is not a function'), {}],
  ['a cancelled request', new Cancelled(), { isCancelled: true }],
  ['nothing', undefined, {}],
])('reads %s', (_case, rejection, reading) => {
  expect(readRefusal(rejection)).toEqual({ ...SILENT, ...reading });
});
