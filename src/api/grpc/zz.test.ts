import { startSandbox } from '#sandbox/server';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
test('f', async () => { 
  const s = await startSandbox();
  const r = await fetch(s.url + '/tobrin.gamification.v1.GamificationService/GetLevels', { method: 'POST', headers: { 'content-type': 'application/grpc-web+proto', 'x-grpc-web': '1', authorization: issueToken(s.state, demoUser) }, body: new Uint8Array(5) });
  console.log(r.status, r.constructor.name, r.type, String(fetch), (await r.text()).slice(0, 300));
  console.log(new Error().stack);
  await s.stop();
});
