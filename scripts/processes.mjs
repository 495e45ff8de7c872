import { execFileSync, spawn } from 'node:child_process';

const running = new Set();
let ending = false;

/** Starts a program that ends with this one, together with all that it starts itself. */
export function start(command, args, { env = {}, ...options } = {}) {
  // A group of its own: one signal then reaches the program's own children as well.
  const child = spawn(command, args, {
    stdio: ['ignore', 'inherit', 'inherit'],
    detached: true,
    env: { ...process.env, ...env },
    ...options,
  });
  running.add(child);
  child.once('close', () => running.delete(child));
  return child;
}

/** The exit code of a program that was started; a program that cannot be started counts as failed. */
export const ended = (child) =>
  new Promise((resolve) => {
    child.once('error', () => resolve(1));
    child.once('close', (code) => resolve(code ?? 1));
  });

export const run = (command, args, options) => ended(start(command, args, options));

function signalAll(signal) {
  for (const child of running) {
    try {
      process.kill(-child.pid, signal);
    } catch {
      // It has just ended.
    }
  }
}

/** Ends everything that was started, then this program. */
export async function end(code = 0) {
  if (ending) return;
  ending = true;
  const closed = [...running].map(ended);
  signalAll('SIGTERM');
  const late = setTimeout(() => signalAll('SIGKILL'), 3000);
  await Promise.all(closed);
  clearTimeout(late);
  process.exit(code);
}

/** Ends with one sentence. */
export async function giveUp(sentence) {
  console.error(sentence);
  await end(1);
}

for (const [signal, code] of Object.entries({ SIGINT: 130, SIGTERM: 143, SIGHUP: 129 }))
  process.once(signal, () => void end(code));

/** The npm that runs this script, past the shell that it puts in between; undefined where that cannot be told. */
function findNpm() {
  if (!process.env.npm_lifecycle_event) return undefined;
  const ask = (field, pid) =>
    execFileSync('ps', ['-o', `${field}=`, '-p', String(pid)], { stdio: ['ignore', 'pipe', 'ignore'] })
      .toString()
      .trim();
  try {
    return ask('comm', process.ppid).endsWith('sh') ? Number(ask('ppid', process.ppid)) : process.ppid;
  } catch {
    return undefined;
  }
}

// An npm that is ended alone tells nobody.
const npm = findNpm();
if (npm)
  setInterval(() => {
    try {
      process.kill(npm, 0);
    } catch {
      void end(143);
    }
  }, 500).unref();
