import type { ComponentProps } from 'react';
import { cameByLink } from '../../core/lead/customerPage';
import { useAppSelector } from '../../core/store/store';
import { PageHeader } from '../kit/page/PageHeader';
import { useHere } from '../screens/ScreenStack';

/**
 * For a page whose arrow leads out of its road. A customer has nowhere to go there: he gets an arrow only where it just leads
 * back, to a page of his own.
 */
export function ExitHeader(props: ComponentProps<typeof PageHeader>) {
  const isCustomer = useAppSelector(cameByLink);
  const { position } = useHere().place;
  const leadsBack = !props.back && position > 0;
  return <PageHeader {...props} back={(!isCustomer || leadsBack) && (props.back ?? true)} />;
}
