import { useEffect, useRef } from 'react';
import { onCustomerPage } from '../core/lead/customerPage';
import { patchLenderDetails } from '../core/store/flows';
import { useAppDispatch } from '../core/store/store';
import { useT } from '../core/text/text';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { Page } from '../ui/kit/page/Page';
import { useWayOut } from './useWayOut';

/** A lender's answer in the place of the step. A customer has nowhere to go to: he may try again. */
export function ResultPanel({ message }: { message: string }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const heading = useRef<HTMLHeadingElement>(null);
  const { leave } = useWayOut();
  const isCustomer = onCustomerPage();
  useEffect(() => heading.current?.focus(), []);
  return (
    <Page>
      <div className="result-panel">
        <h2 ref={heading} tabIndex={-1}>
          {t(message)}
        </h2>
        <CooldownButton
          title={isCustomer ? 'Retry' : 'Done'}
          onClick={isCustomer ? () => dispatch(patchLenderDetails({ result: undefined })) : leave}
        />
      </div>
    </Page>
  );
}
