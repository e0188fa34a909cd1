import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { accountsOwner, bankAccountsOf } from '../actions/bankAccounts';

/** A child's accounts, fetched anew each time that the screen is come to. */
export function useBankAccounts(child: number | undefined) {
  const dispatch = useAppDispatch();
  const { bankAccounts, accountsOwner: owner } = useAppSelector(state => state.payment);
  return useLoaded({
    owner: child ? accountsOwner(child) : undefined,
    held: { owner, data: bankAccounts },
    load: async () => (child ? dispatch(bankAccountsOf(child)) : undefined),
    isFresh: () => false,
  });
}
