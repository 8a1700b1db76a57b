// Runs several commands at once, shows what the failed ones printed, and ends with their verdict.
import { spawn } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const PATH = join(root, 'node_modules/.bin') + delimiter + process.env.PATH;

/** Runs one command in the repository's folder; resolves to its exit code. */
export function run(command, { quiet = false, env = {} } = {}) {
  return new Promise(resolve => {
    const child = spawn(command, {
      cwd: root,
      shell: true,
      env: { ...process.env, PATH, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    let output = '';
    child.stdout?.on('data', text => (output += text));
    child.stderr?.on('data', text => (output += text));
    child.on('close', code => {
      if (quiet && code !== 0) console.error(`${command}\n${output}`);
      resolve(code ?? 1);
    });
  });
}

/** Runs the commands side by side and ends the process when one of them fails. */
export async function runAll(commands) {
  const codes = await Promise.all(commands.map(command => run(command, { quiet: true })));
  if (codes.some(code => code !== 0)) process.exit(1);
}
