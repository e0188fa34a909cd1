import { followSession } from './session';

/** What was answered longer ago may have changed. */
const KEPT_FOR = 5000;

interface Held<Answer> {
  answer: Promise<Answer>;
  isOver: () => boolean;
  /** When it came; until then it is shared, however long it takes. */
  at?: number;
}

/**
 * Holds the answer to a question that was sent before anybody needed it. Whoever asks within the next seconds shares
 * it; there is none when the session is another by then.
 */
export function answerAhead<Answer>() {
  let held: Held<Answer> | undefined;
  return {
    hold(answer: Promise<Answer>): Promise<Answer> {
      const mine: Held<Answer> = (held = { answer, isOver: followSession() });
      const settle = () => void (mine.at = Date.now());
      answer.then(settle, settle);
      return answer;
    },
    share(): Promise<Answer> | undefined {
      const age = Math.abs(Date.now() - (held?.at ?? Date.now()));
      return age < KEPT_FOR && !held?.isOver() ? held?.answer : undefined;
    },
  };
}
