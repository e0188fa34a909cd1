type Ask = (leave: () => void) => void;

let question: Ask | undefined;

/** For a form in front that asks before it lets go what was entered: so it does when a link would show another child. */
export function askBeforeLeaving(ask: Ask): () => void {
  question = ask;
  return () => {
    if (question === ask) question = undefined;
  };
}

/** Resolves once the parent may be led away from the page in front, and never if she stays. */
export const mayLeave = () => new Promise<void>(resolve => (question ? question(resolve) : resolve()));
