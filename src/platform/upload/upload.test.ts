import multipart from '@fastify/multipart';
import Fastify from 'fastify';
import { installExpoFetch } from '#test/phone/expoFetch';
import { uploadFile } from './index.native';

test('on a phone the file and its fields arrive as a form', async () => {
  installExpoFetch();
  const server = Fastify().register(multipart);
  server.patch('/picture', async (request) => {
    const parts = [];
    for await (const part of request.parts()) {
      const content = part.type === 'file' ? [part.filename, part.mimetype, await part.toBuffer()] : [part.value];
      parts.push([part.fieldname, ...content.map((each) => (Buffer.isBuffer(each) ? each.toString('base64') : each))]);
    }
    return { token: request.headers.authorization, parts };
  });
  const base64 = Buffer.from(Array.from({ length: 256 }, (_, byte) => byte)).toString('base64');

  const { status, text } = await uploadFile({
    method: 'PATCH',
    address: `${await server.listen()}/picture`,
    headers: { authorization: 'token', 'Content-Type': 'multipart/form-data' },
    file: { name: 'front.jpg', type: 'image/jpeg', base64 },
    fields: { note: 'Blå' },
    timeout: 5000,
  });
  await server.close();

  expect(status).toBe(200);
  expect(JSON.parse(text)).toEqual({
    token: 'token',
    parts: [
      ['img', 'front.jpg', 'image/jpeg', base64],
      ['note', 'Blå'],
    ],
  });
});
