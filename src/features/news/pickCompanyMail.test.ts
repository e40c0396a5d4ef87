import { pickCompanyMail } from './pickCompanyMail';

test.each([
  [true, 'praise.0.subject', 'praise.3.body'],
  [false, 'connect.0.subject', 'connect.5.body'],
])('for a company that is connected (%s) the draws reach from %s to %s', (isConnected, first, last) => {
  jest.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.999);
  const { subject, body } = pickCompanyMail(isConnected);
  expect([subject.id, body.id]).toEqual([first, last].map((id) => `app.notification.email.${id}`));
});
