import { onCustomerPage } from '../core/lead/customerPage';
import { patchLenderDetails } from '../core/store/flows';
import { useAppDispatch } from '../core/store/store';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { ResultMessage } from './ResultMessage';
import { useWayOut } from './useWayOut';

/** A lender's answer in the place of the step. A customer has nowhere to go to: he may try again. */
export function ResultPanel({ message }: { message: string }) {
  const dispatch = useAppDispatch();
  const { leave } = useWayOut();
  const isCustomer = onCustomerPage();
  return (
    <ResultMessage message={message}>
      <CooldownButton
        title={isCustomer ? 'Retry' : 'Done'}
        onClick={isCustomer ? () => dispatch(patchLenderDetails({ result: undefined })) : leave}
      />
    </ResultMessage>
  );
}
