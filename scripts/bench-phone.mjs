// npm run bench:phone -- [--no-build]: see bench/README.md
import { installIfNeeded } from './install.mjs';
import { announce, exportForPhones, exportPhoneFloor, weighPhoneStart } from './tools.mjs';

installIfNeeded();

if (!process.argv.includes('--no-build')) {
  const built = await Promise.all([
    announce('Android bundle', exportForPhones(['android'])),
    announce('its floor', exportPhoneFloor()),
  ]);
  if (built.includes(false)) process.exit(1);
}

const { code, output } = await weighPhoneStart();
console.log(output.trimEnd());
process.exitCode = code;
