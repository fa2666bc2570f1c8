import { Fragment, type ReactNode } from 'react';
import { go } from '../core/address';
import { paths } from '../core/paths';
import type { Id } from '../core/records/common';
import { useAppSelector } from '../core/store/store';
import { useEnter } from '../ui/screens/ScreenStack';

interface ForPartnerProps {
  /** Where it is not about the partner in hand. */
  id?: Id;
  children: (id: Id) => ReactNode;
}

/** What a page says of one partner. The next one gets a page with nothing of him; without a partner there is none. */
export function ForPartner({ id: named, children }: ForPartnerProps) {
  const inHand = useAppSelector(state => state.users.dmaFlow?.dmaId);
  const id = named ?? inHand;
  useEnter(() => {
    if (id === undefined) go(paths.teams, { replace: true });
  });
  return id === undefined ? null : <Fragment key={id}>{children(id)}</Fragment>;
}
