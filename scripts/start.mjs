import { spawn } from 'node:child_process';
import { connect } from 'node:net';
import { networkInterfaces } from 'node:os';

import { installPackages, root } from './install.mjs';

installPackages();

const appPort = Number(process.env.APP_PORT ?? 8081);
const backendPort = process.env.BACKEND_PORT ?? '4000';
const app = `http://localhost:${appPort}`;
const env = {
  ...process.env,
  BACKEND_PORT: backendPort,
  EXPO_PUBLIC_BACKEND_PORT: backendPort,
  EXPO_OFFLINE: process.env.EXPO_OFFLINE ?? '1',
  EXPO_NO_TELEMETRY: '1',
};

// The app of another project may run there. Expo would take the next port, and this script name the wrong app.
const isTaken = await new Promise((resolve) => {
  const call = connect(appPort, 'localhost', () => resolve(true));
  call.once('error', () => resolve(false)).once('connect', () => call.destroy());
});
if (isTaken) {
  console.error(`The app cannot start: something else runs on port ${appPort}.`);
  console.error('APP_PORT=… gives it another port.');
  process.exit(1);
}

const children = [
  spawn(process.execPath, ['--import', 'tsx', 'backend/start.ts'], {
    cwd: root,
    env,
    stdio: 'inherit',
  }),
  spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', String(appPort)], {
    cwd: root,
    env,
    stdio: 'inherit',
  }),
];

let stopping = false;
function stop(code) {
  if (stopping) return;
  stopping = true;
  for (const child of children) child.kill();
  process.exitCode = code;
}
for (const child of children) child.on('exit', (code) => stop(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stop(0));
// When npm is told to end, it passes that on only to the shell in which it has started this script.
const { ppid: shell } = process;
setInterval(() => process.ppid !== shell && stop(0), 500).unref();

/** Builds the app once, so that the first visit does not wait for it. */
async function warmUp() {
  for (;;) {
    try {
      const page = await (await fetch(app)).text();
      const script = /<script src="([^"]+)"/.exec(page)?.[1];
      await (await fetch(new URL(script, app))).arrayBuffer();
      return;
    } catch {
      if (stopping) return;
      await new Promise((resolve) => setTimeout(resolve, 500));
    }
  }
}

await warmUp();
if (!stopping) {
  const address = Object.values(networkInterfaces())
    .flat()
    .find((one) => one.family === 'IPv4' && !one.internal)?.address;
  console.log(`
  The app:     ${app}${address ? `   (from another device: http://${address}:${appPort})` : ''}
  On a phone:  scan the code above with Expo Go

  Sign in with a mobile number, such as 0123456789. The code that is "sent" to it
  is in the outbox:  http://localhost:${backendPort}/outbox
  The README lists more people to sign in as.
`);
}
