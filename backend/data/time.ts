/** The local time some minutes ago, as the services write it. */
export const timeText = (minutesAgo = 0) => timeAt(Date.now() - minutesAgo * 60_000);

/** The same for a time in milliseconds. */
export const timeAt = (milliseconds: number) =>
  new Date(milliseconds - new Date(milliseconds).getTimezoneOffset() * 60_000)
    .toISOString()
    .slice(0, 19)
    .replace('T', ' ');
