/*
 * Draws the shared `RequestLists` with tab 0 chosen.
 */
import RequestLists from './RequestLists';

export default function TransferStatus() {
  return <RequestLists tab={0} />;
}
