/*
 * Starts the back end on BACKEND_PORT, or 4000 if that is unset, and exits with code 1 if starting
 * fails.
 */
import { startBackend } from './server';

const port = Number(process.env.BACKEND_PORT ?? 4000);

startBackend({ port, app: process.env.APP_FOLDER }).then(
  (backend) => console.log(`Stand-in back end on port ${backend.port}`),
  (error: Error) => {
    console.error(`The stand-in back end cannot start: ${error.message}`);
    console.error('BACKEND_PORT=… gives it another port.');
    process.exit(1);
  },
);
