/*
 * Draws the shared `RequestLists` with tab 1 chosen.
 */
import RequestLists from './RequestLists';

export default function WithdrawStatus() {
  return <RequestLists tab={1} />;
}
