import { useEffect, useEffectEvent, useState } from 'react';
import { go, whileHere } from '../../../core/address';
import { paths } from '../../../core/paths';
import type { Id, StaffMember } from '../../../core/records/common';
import { assignLead, getAssignableStaff } from '../../../core/requests/leads';
import { allocateDma } from '../../../core/requests/verification';
import { useAppDispatch } from '../../../core/store/store';
import { useT } from '../../../core/text/text';
import { CustomDropdownList } from '../../kit/fields/CustomDropdownList';
import { markup } from '../../kit/page/Markup';
import { ConfirmDialogContent } from '../../kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../kit/sheets/DialogPopUp';
import { SheetModal } from '../../kit/sheets/SheetModal';
import { useLatest } from '../../kit/useLatest';

const kinds = {
  Lead: {
    question: 'Are you sure you want to allocate this Lead to',
    message: 'By doing this you will not be able to take any action on this lead anymore.',
    assign: (param: Id, user_id: Id) => assignLead({ param, data: { user_id } }),
    next: paths.leads,
  },
  Dma: {
    question: 'Are you sure you want to allocate this DMA to',
    message: 'By doing this you will not be able to take any action on this DMA anymore.',
    assign: (param: Id, reportingManager_id: Id) => allocateDma({ param, data: { reportingManager_id } }),
    next: paths.teams,
  },
};

interface AssigneeProps {
  /** What is handed over. */
  eventType: keyof typeof kinds;
  id?: Id;
  close: () => void;
}

/** Hands a lead or a DMA over to a member of central operations. */
function AssignToTeamMemberPanel({ eventType, id = '', close }: AssigneeProps) {
  const t = useT();
  const dispatch = useAppDispatch();
  const latest = useLatest();
  const [members, setMembers] = useState<StaffMember[]>([]);
  const [chosen, setChosen] = useState<StaffMember>();
  const [asking, setAsking] = useState(false);
  const { question, message, assign, next } = kinds[eventType];

  const load = () =>
    void latest(dispatch(getAssignableStaff()).unwrap(), reply => {
      if (reply?.status) setMembers(reply.central_exec_list);
    });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  const confirm = async () => {
    const reply = chosen && (await whileHere(dispatch(assign(id, chosen.id)).unwrap()));
    if (!reply?.status) return;
    setAsking(false);
    close();
    // There is nothing left to do here.
    go(next);
  };

  return (
    <>
      <CustomDropdownList
        data={members.map(member => ({ id: member.id, value: member.full_name }))}
        setData={rows => {
          setChosen(members.find((_, at) => rows[at]?.checked));
          setAsking(true);
        }}
        isSearch
        listTitle={null}
        placeholder="Search Team Member by “Name”"
        onClear={load}
        close={() => {}}
      />
      <DialogPopUp isOpen={asking} handleClose={() => setAsking(false)}>
        <ConfirmDialogContent
          title={markup`${t(question)} <b>${chosen?.full_name}</b> ?`}
          message={message}
          buttons={[
            { label: 'Cancel', onClick: () => setAsking(false) },
            { label: 'Confirm', onClick: confirm },
          ]}
        />
      </DialogPopUp>
    </>
  );
}

interface AssigneeSheetProps extends AssigneeProps {
  isOpen: boolean;
  title?: string;
}

export function AssigneeSheet({ isOpen, title = 'Select Assignee', ...panel }: AssigneeSheetProps) {
  const t = useT();
  return (
    <SheetModal
      isOpen={isOpen}
      handleClose={panel.close}
      className="side-modal"
      modalTitle={t(title)}
      needCross
      needContentWrapper={false}
      breakpoints={[0, 1]}
      initialBreakpoint={1}
      modalContent={<AssignToTeamMemberPanel {...panel} />}
    />
  );
}
