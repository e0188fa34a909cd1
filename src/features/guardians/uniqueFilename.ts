/** A name for a file that came without one: [0-9a-z], with no ending. */
export function generateUniqueFilename(randomLength = 13, timeLength = 8): string {
  const random = (Math.random().toString(36).split('.')[1] ?? '').slice(0, randomLength);
  const time = Date.now().toString(36).padStart(timeLength, '0').slice(-timeLength);
  return random.padEnd(randomLength, '0') + time;
}
