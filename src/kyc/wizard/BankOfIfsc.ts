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

  // The servers keep the two the other way round, everywhere.
  const take = useEffectEvent(() => found && put({ BankName: found.branch, BranchName: found.bank }));
  useEffect(() => {
    if (found) take();
  }, [found]);

  // Of a stored account only the cheque can be missing: that is told before anything is touched.
  const tellOfCheque = useEffectEvent(() => {
    const { Url, ...account } = form.values.get();
    if (!Url && Object.values(account).every(Boolean)) form.leave('Url');
  });
  useEffect(() => tellOfCheque(), []);
  return null;
}
