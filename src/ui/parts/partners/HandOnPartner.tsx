/*
 * An icon button that opens the assignee sheet for the partner whose id the store holds. The
 * button only sets local state; the sheet gets that id and the optional staff list, and its
 * `close` clears the state again.
 */
import { useState } from 'react';
import { IconButton } from '../../kit/buttons/IconButton';
import type { StaffList } from '../../lists/PeoplePicker';
import { AssigneeSheet } from '../leads/AssigneeSheet';
import { useDmaId } from './PartnerInHand';

interface HandOnPartnerProps {
  /**
   * Names the button only: the sheet keeps its own fixed title.
   */
  title?: string;
  list?: StaffList;
}

/** Hands the partner in hand over to a member of central operations. */
export function HandOnPartner({ title = 'Select Team Member', list }: HandOnPartnerProps) {
  const dmaId = useDmaId();
  const [assigning, setAssigning] = useState(false);
  return (
    <>
      <IconButton title={title} icon="assign" onClick={() => setAssigning(true)} />
      <AssigneeSheet
        isOpen={assigning}
        title="Select Team Member"
        eventType="Dma"
        id={dmaId}
        list={list}
        close={() => setAssigning(false)}
      />
    </>
  );
}
