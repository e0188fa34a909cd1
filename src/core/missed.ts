const missed = new Map<string, () => unknown>();

/** Notes a question whose answer the app goes on without; it is asked again as the parent moves on. */
export const noteMissed = (name: string, ask: () => unknown) => void missed.set(name, ask);

export function askForMissed() {
  const questions = [...missed.values()];
  missed.clear();
  questions.forEach(ask => ask());
}
