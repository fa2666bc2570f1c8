import { useState } from 'react';
import type { RequestRow } from '../../core/http/createApiThunk';
import { rowsIn } from '../../core/http/rowsIn';
import type { ListedStaff, StaffMember } from '../../core/records/common';
import { getAssignableStaff } from '../../core/requests/leads';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CustomDropdownList } from '../kit/fields/CustomDropdownList';
import { markup } from '../kit/page/Markup';
import { ConfirmDialogContent } from '../kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../kit/sheets/DialogPopUp';
import { SheetModal } from '../kit/sheets/SheetModal';
import { Awaited } from '../screens/Awaited';
import { useReply } from '../screens/useReply';

/** The request that lists the people. */
export type StaffList = RequestRow<{ central_exec_list: ListedStaff[] }>;

interface PeopleProps {
  list?: StaffList;
  placeholder?: string;
  /** Which people are listed: "?allocator=true" for those who take on what is handed out in bulk. */
  param?: string;
  /** Asked before anything is handed over; the name follows it. */
  question: string;
  message: string;
  /** Hands over, and gives whether it worked: then the sheet closes. */
  assign: (person: StaffMember) => Promise<boolean>;
  close: () => void;
}

interface PeoplePickerProps extends PeopleProps {
  isOpen: boolean;
  title: string;
}

/** A sheet with the members of central operations, one of whom gets something to do. */
export const PeoplePicker = ({ isOpen, title, ...people }: PeoplePickerProps) => (
  <SheetModal isOpen={isOpen} close={people.close} title={title}>
    <People {...people} />
  </SheetModal>
);

function People({ list = getAssignableStaff, placeholder, param, question, message, assign, close }: PeopleProps) {
  const t = useT();
  const answer = useReply(list, { param });
  const [chosen, setChosen] = useState<StaffMember>();
  const [asking, setAsking] = useState(false);
  const stay = () => setAsking(false);
  // Nothing can be handed to somebody without an id.
  const people = rowsIn(answer.reply?.central_exec_list).flatMap(({ id, full_name, value = full_name, name }) =>
    id === undefined ? [] : { id, full_name: textOf(value), note: textOf(name) },
  );

  const confirm = async () => {
    if (!chosen || !(await assign(chosen))) return;
    stay();
    close();
  };

  return (
    <Awaited answer={answer}>
      {() => (
        <>
          <CustomDropdownList
            data={people.map(({ id, full_name, note }) => ({ id, value: full_name, note }))}
            setData={rows => {
              setChosen(people.find((_, at) => rows[at]?.checked));
              setAsking(true);
            }}
            isSearch
            listTitle={null}
            placeholder={placeholder}
            onClear={answer.load}
            close={() => {}}
          />
          <DialogPopUp isOpen={asking} close={stay}>
            <ConfirmDialogContent
              title={markup`${t(question)} <b>${chosen?.full_name}</b> ?`}
              message={message}
              buttons={[
                { label: 'Cancel', onClick: stay },
                { label: 'Confirm', onClick: confirm },
              ]}
            />
          </DialogPopUp>
        </>
      )}
    </Awaited>
  );
}
