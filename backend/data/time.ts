/** The local time some minutes ago, as the services write it. */
export function timeText(minutesAgo = 0) {
  const time = new Date(Date.now() - minutesAgo * 60_000);
  return new Date(time.getTime() - time.getTimezoneOffset() * 60_000)
    .toISOString()
    .slice(0, 19)
    .replace('T', ' ');
}
