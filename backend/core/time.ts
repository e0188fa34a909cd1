// The backend's days are the schools', whatever clock this machine follows.
process.env.TZ = 'Asia/Singapore';

const two = (n: number) => String(n).padStart(2, '0');

/** "YYYY-MM-DD" in the schools' time. */
export const dayText = (date: Date) =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** "YYYY-MM-DD HH:mm:ss": the form in which the backend writes and reads times. */
export const timeText = (date: Date) =>
  `${dayText(date)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`;

/** How far the backend's clock is ahead of this machine's, in milliseconds. */
let ahead = 0;
export const setAhead = (ms: number) => void (ahead = ms);

/** The backend's present time: a journey can let hours and nights pass. */
export const present = () => new Date(Date.now() + ahead);

/** The day that lies so many days from today, at midnight. */
export function dayFromToday(days: number): Date {
  const now = present();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + days);
}

/** A time of the day that lies so many days from today. */
export const timeFromToday = (days: number, hour: number, minute = 0) =>
  timeText(new Date(dayFromToday(days).getTime() + (hour * 60 + minute) * 60_000));

export const today = () => dayText(present());

export const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
