// Expo's development server with fast refresh, behind the local service, which starts anew when its files change.
import { createServer } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { installPackages } from './prepare.mjs';
import { end, ended, giveUp, start } from './processes.mjs';

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer();
    // Listening fails when the port is taken, which is the answer sought and not a failure of the
    // script.
    server.once('error', () => resolve(false));
    // Answers only after closing, so that the port is free again for whoever is started on it.
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });

const port = Number(process.env.PORT ?? 8080);
if (!(await isFree(port)))
  await giveUp(`Port ${port} is in use: end the other program, or choose another port with PORT=8090.`);
/**
 * Begins above the service's own port, which nothing holds yet: a search from there would find it
 * free and give it away.
 */
let expoPort = port + 1;
while (!(await isFree(expoPort))) expoPort++;

await installPackages();
// With CI set, Expo watches no files.
const expo = start('node', ['node_modules/expo/bin/cli', 'start', '--port', String(expoPort)], {
  env: { CI: undefined, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
});
// Not awaited, since Expo runs on; should it end, the whole program ends with it.
void ended(expo).then(end);
const answers = () =>
  fetch(`http://localhost:${expoPort}/status`).then(
    ({ ok }) => ok,
    () => false,
  );
// The service starts only once Expo answers. A refused connection counts as no and is tried again
// after 200 milliseconds.
while (!(await answers())) await setTimeout(200);

const service = start('node', ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'service/main.ts'], {
  env: { PORT: String(port), APP: `http://localhost:${expoPort}` },
});
await end(await ended(service));
