import multipart from '@fastify/multipart';
import Fastify from 'fastify';
import { installExpoFetch } from '#test/phone/expoFetch';
import { appendFile } from './index.native';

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

  const body = new FormData();
  appendFile(body, { name: 'front.jpg', type: 'image/jpeg', base64 });
  body.append('note', 'Blå');
  const headers = { authorization: 'token' };
  const answer = await fetch(`${await server.listen()}/picture`, { method: 'PATCH', headers, body });
  const { status } = answer;
  const told = await answer.json();
  await server.close();

  expect(status).toBe(200);
  expect(told).toEqual({
    token: 'token',
    parts: [
      ['img', 'front.jpg', 'image/jpeg', base64],
      ['note', 'Blå'],
    ],
  });
});
