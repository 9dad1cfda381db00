/*
 * Starts the servers once the packages are in place, then ties them together: when one exits or a
 * signal comes, both are stopped.
 */
import { installMissing } from './install.mjs';
import { startServers } from './servers.mjs';

// `npm start`: the sample academy and the browser build, with one address to open.

installMissing();
console.log('Starting …');

const servers = await startServers().catch(error => {
  console.error(error.message);
  process.exit(1);
});
console.log(`
Open ${servers.app}

Codes sent by SMS appear below. Ctrl-C ends the app.
`);

let ending = false;
function end(code) {
  // Stopping the servers sets off their `exit` handlers, which call this again with 1; the first
  // code has to stand.
  if (ending) return;
  ending = true;
  servers.stop();
  process.exitCode = code;
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => end(0));
for (const child of servers.children) {
  child.on('exit', () => {
    if (!ending) console.error('A server has ended.');
    end(1);
  });
}
