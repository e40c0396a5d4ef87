import { parseArgs } from 'node:util';
import { demoUser } from './seed/users';
import { startSandbox } from './server';

/** `tsx sandbox/main.ts [--port 4000] [--static <built web app> | --app <address of the app>]` */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '4000' },
    static: { type: 'string' },
    app: { type: 'string' },
  },
});
const port = Number(values.port);

startSandbox({ port, staticDir: values.static, appUrl: values.app, quiet: false }).then(
  ({ url }) => console.log(`Tobrin is at ${url} (sign in as ${demoUser.email}, password ${demoUser.password})`),
  (error: NodeJS.ErrnoException & { port?: number }) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${error.port} is taken. Choose another one with --port.` : error);
    process.exit(1);
  },
);
