import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { getErrorMessage, isPutOff } from '@/core/errors';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { settle } from '@/core/settle';
import { useOneAtATime } from '@/core/useOneAtATime';
import { textOf } from '@/core/utils/values';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { verifyFundAccountData } from '../withdraw/requests';

interface UpiEntry {
  /** None until the field is edited. */
  address?: string;
  status: 'untouched' | 'edited' | 'checking' | 'verified' | 'invalid';
  /** The account's holder, if the server names one for a verified address. */
  holderName?: string | null;
  /** The suggestion that was tapped last, until the text is edited. */
  provider?: string;
}

const untouched: UpiEntry = { status: 'untouched' };

const withProvider = (address: string, provider: string) => address.split('@')[0] + provider;

/** A UPI address being typed, and whether the server knows it. Any edit takes that back. */
export function useUpiAddress(start = '') {
  const { showSnackbar } = useSnackbar();
  const isInFront = useIsInFront();
  const [entry, setEntry] = useState(untouched);
  const { address = start } = entry;

  const change = (text: string, provider?: string) =>
    setEntry(({ status }) => ({
      address: text,
      provider,
      // While somebody corrects a wrong address by hand, its error stays.
      status: provider || status === 'verified' || status === 'checking' ? 'edited' : status,
    }));

  const [verify, isChecking] = useOneAtATime(() => {
    setEntry({ ...entry, address, status: 'checking' });
    // The text may have been edited meanwhile, and the answer is only about the old one.
    const judge = (verdict: Pick<UpiEntry, 'status' | 'holderName'>) =>
      setEntry((current) => (current.address === address ? { ...current, ...verdict } : current));
    function giveUp(why: string) {
      judge({ status: 'edited' });
      if (isInFront()) showSnackbar(why, ...FAILURE_LOOK);
    }
    return settle(verifyFundAccountData(address), {
      done: (answer) =>
        judge(
          answer?.verified === true
            ? { status: 'verified', holderName: textOf(answer.customer_name) }
            : { status: 'invalid' },
        ),
      refused: (error) => (isPutOff(error) ? giveUp(getErrorMessage(error)) : judge({ status: 'invalid' })),
      unknown: () => giveUp(Strings.NO_ANSWER_TRY_AGAIN),
    });
  });

  return {
    ...entry,
    address,
    isChecking,
    edit: (text: string) => change(text),
    chooseProvider: (provider: string) => change(withProvider(address, provider), provider),
    verify,
    clear: () => setEntry(untouched),
  };
}
