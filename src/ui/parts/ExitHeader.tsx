import type { ComponentProps } from 'react';
import { cameByLink } from '../../core/lead/customerPage';
import { useAppSelector } from '../../core/store/store';
import { PageHeader } from '../kit/page/PageHeader';
import { useHere } from '../screens/ScreenStack';

/**
 * For a page whose arrow leads out of its road. A customer has nowhere to go there: he gets one only where it just leads back,
 * to a page of his own.
 */
export function ExitHeader(props: Omit<ComponentProps<typeof PageHeader>, 'backButton' | 'needArrow'>) {
  const isCustomer = useAppSelector(cameByLink);
  const { position } = useHere().place;
  const leadsBack = !props.needArrowOnClick && position > 0;
  return <PageHeader {...props} backButton={!isCustomer || leadsBack} needArrow />;
}
