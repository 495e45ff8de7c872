import { createService } from './server';

const port = Number(process.env.PORT ?? 8080);
const service = createService({ app: process.env.APP, isLarge: process.env.SAMPLE === 'large' });

for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.once(signal, () => {
    service.close();
    process.exit(0);
  });

service.listen(port).then(
  (address) =>
    console.log(`App and service: ${address}
All accounts, and buttons to steer the service: ${address}/service

Sample accounts, all with the password "training":
  client@example.com    a client in full use
  new@example.com       a client before the first sign-in
  trainer@example.com   a trainer
  owner@example.com     the owner of the business`),
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is in use: end the other program, or choose another port with PORT=8090.`
        : `The service could not start: ${error.message}`,
    );
    process.exit(1);
  },
);
