import type { IProgress, IPromptBox, LogWriter } from './host';

interface Asking {
  progress: IProgress;
  promptbox: IPromptBox;
  log?: LogWriter;
}

/**
 * Shows that a request is under way, until its answer has been dealt with.
 * @param complaint what the user reads when it fails; the cause goes to the log
 * @returns whether all went well
 */
export async function withProgress<Answer>(
  { progress, promptbox, log }: Asking,
  request: () => PromiseLike<Answer>,
  complaint: string,
  take: (answer: Answer) => void,
): Promise<boolean> {
  progress.show();
  try {
    take(await request());
    return true;
  } catch (error) {
    log?.error(error);
    promptbox.error(complaint);
    return false;
  } finally {
    progress.close();
  }
}
