import type { Command } from './command';

/** Acts at once; or, where there is a question, when the user agrees. */
export function confirmed(command: Command, question: unknown, act: () => void) {
  if (!question) return act();
  // Hosts may reject what the user declines.
  command.messageBox(String(question)).result.then(act, () => {});
}
