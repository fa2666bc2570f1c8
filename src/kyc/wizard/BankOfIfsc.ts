import { useEffect, useEffectEvent } from 'react';
import { checkIfsc } from '../../core/requests/lookups';
import { textOf } from '../../core/text/words';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { useReply } from '../../ui/screens/useReply';

/** Names the bank and the branch of an account's IFSC as long as they are not known. */
export function BankOfIfsc() {
  const { form, put } = useFormPart();
  const code = useFormValue(({ IFSC }) => textOf(IFSC).trim());
  const known = useFormValue(({ BankName, BranchName }) => Boolean(BankName && BranchName));
  const { reply } = useReply(checkIfsc, code.length === 11 && !known && { data: { ifsc_code: code }, loader: false });
  const found = reply?.ifsc;

  // The servers call the branch the bank, and the bank the branch, everywhere.
  const take = useEffectEvent(() => found && put({ BankName: found.branch, BranchName: found.bank }));
  useEffect(() => {
    if (found) take();
  }, [found]);

  // A stored account can only lack its cheque: that is told before anything is touched.
  const tellOfCheque = useEffectEvent(() => {
    const { Url, ...account } = form.values.get();
    if (!Url && Object.values(account).every(Boolean)) form.leave('Url');
  });
  useEffect(() => tellOfCheque(), []);
  return null;
}
