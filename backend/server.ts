import { createBackend } from './createBackend';
import { cast } from './world/cast';

const { API_PORT = '8787', API_HOST, WEB_DIR, HOSTS, OTP_CODE } = process.env;

async function main() {
  const { world } = await createBackend({
    port: Number(API_PORT),
    hostname: API_HOST,
    webDir: WEB_DIR,
    hosts: HOSTS ? Number(HOSTS) : undefined,
    code: OTP_CODE,
    withHistory: true,
  });
  const rows = Object.values(cast).map(
    ({ mobile, purpose }) => `  ${mobile}   ${world.settings.code}   ${purpose}`,
  );
  const people = ['  Number       Code     Who', ...rows, '  Any other number becomes a new customer.'];
  // `npm start` prints them once the app is ready too.
  if (process.send) process.send(people.join('\n'));
  else console.log(`\n  The back end: http://localhost:${API_PORT}\n\n${people.join('\n')}\n`);
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(
    error.code === 'EADDRINUSE' ? `Port ${API_PORT} is busy: choose another with API_PORT.` : error,
  );
  process.exit(1);
});
