import type { ComponentProps } from 'react';
import { cameByLink } from '../../core/lead/customerPage';
import { useAppSelector } from '../../core/store/store';
import { PageHeader } from '../kit/page/PageHeader';

/** For a page whose arrow leads out of its road. A customer has nowhere to go there, and gets none. */
export const ExitHeader = (props: Omit<ComponentProps<typeof PageHeader>, 'backButton' | 'needArrow'>) => (
  <PageHeader {...props} backButton={!useAppSelector(cameByLink)} needArrow />
);
