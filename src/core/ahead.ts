import { followSession } from './session';

/** What was answered longer ago may have changed. */
const KEPT_FOR = 5000;

/**
 * Holds the answer to a question that was sent before anybody needed it. Whoever asks within the next seconds shares
 * it; there is none when the session is another by then.
 */
export function answerAhead<Answer>() {
  let held: { answer: Promise<Answer>; isOver: () => boolean; at: number } | undefined;
  return {
    hold(answer: Promise<Answer>): Promise<Answer> {
      const mine = (held = { answer, isOver: followSession(), at: Infinity });
      const settle = () => void (mine.at = Date.now());
      answer.then(settle, settle);
      return answer;
    },
    share: (): Promise<Answer> | undefined =>
      held && !held.isOver() && Math.abs(Date.now() - held.at) < KEPT_FOR ? held.answer : undefined,
  };
}
