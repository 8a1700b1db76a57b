/** The contents of a push message that tells of a new alarm of the unit; nothing for all others. */
export function newAlarm(summary: string, unitId: string): string | undefined {
  try {
    const { contentType, content } = JSON.parse(summary);
    if (contentType === 0 && JSON.parse(content).unitId === unitId) return content;
  } catch {}
}
