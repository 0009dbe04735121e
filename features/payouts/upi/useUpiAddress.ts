import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { isRefusal } from '@/core/errors';
import { isAnswer } from '@/core/http/useApi';
import { textOf } from '@/core/utils/values';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { useVerifyFundAccountData } from '../withdraw/requests';

export interface UpiEntry {
  address: string;
  status: 'untouched' | 'edited' | 'checking' | 'verified' | 'invalid';
  /** The account's holder, if the server names one for a verified address. */
  holderName?: string | null;
  /** The suggestion that was tapped last, until the text is edited. */
  provider?: string;
}

const withProvider = (address: string, provider: string) => address.split('@')[0] + provider;

/** A UPI address being typed, and whether the server knows it. Any edit takes that back. */
export function useUpiAddress(start = '') {
  const { verifyFundAccountData, loading } = useVerifyFundAccountData();
  const { showSnackbar } = useSnackbar();
  const [entry, setEntry] = useState<UpiEntry>({ address: start, status: 'untouched' });

  const change = (address: string, provider?: string) =>
    setEntry(({ status }) => ({
      address,
      provider,
      // While somebody corrects a wrong address by hand, the complaint about it stays.
      status: provider || status === 'verified' || status === 'checking' ? 'edited' : status,
    }));

  async function verify() {
    const { address } = entry;
    setEntry({ ...entry, status: 'checking' });
    const result = await verifyFundAccountData(address);
    const answer = isAnswer(result) ? result.data : null;
    const isJudged = isAnswer(result) || isRefusal(result);
    if (result && !isJudged) showSnackbar(Strings.NO_ANSWER_TRY_AGAIN, ...FAILURE_LOOK);
    const verdict = answer?.verified === true ? 'verified' : 'invalid';
    const status = isJudged ? verdict : 'edited';
    // The field takes edits meanwhile, and the answer says nothing of another text.
    setEntry((current) =>
      current.address === address
        ? { ...current, status, holderName: textOf(answer?.customer_name) }
        : current,
    );
  }

  return {
    ...entry,
    isChecking: loading,
    edit: (address: string) => change(address),
    /** Leaves alone what the field holds already. */
    prefill: (address: string) => setEntry((held) => (held.address ? held : { ...held, address })),
    chooseProvider: (provider: string) => change(withProvider(entry.address, provider), provider),
    verify,
    clear: () => setEntry({ address: '', status: 'untouched' }),
  };
}
