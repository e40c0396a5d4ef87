import { parseArgs } from 'node:util';
import { startSandbox } from './server';

/** `tsx sandbox/main.ts [--port 4000] [--grpc-port 4001] [--static <built web app> | --app <address of the app>]` */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '4000' },
    'grpc-port': { type: 'string' },
    static: { type: 'string' },
    app: { type: 'string' },
  },
});
const port = Number(values.port);
const grpcPort = values['grpc-port'] === undefined ? undefined : Number(values['grpc-port']);

startSandbox({ port, grpcPort, staticDir: values.static, appUrl: values.app, quiet: false }).then(
  ({ url, grpcAddress }) =>
    console.log(`Tobrin is at ${url}${grpcAddress ? `, gRPC for phones at ${grpcAddress}` : ''}`),
  (error: NodeJS.ErrnoException & { port?: number }) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${error.port} is taken. Choose another one with --port.` : error);
    process.exit(1);
  },
);
