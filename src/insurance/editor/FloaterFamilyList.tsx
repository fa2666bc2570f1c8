/*
 * Shows a family as a list of cards and edits one member at a time in a sheet above it.
 * `useFloaterFamily` holds the list and adds or removes members, each a pair of id and form. The
 * card and the sheet share that one form object, so what is entered in the sheet reaches the
 * card's summary through the form's `values`, and closing the sheet copies nothing back. When
 * read-only, the cards can't be opened, and the buttons to delete, add and proceed are gone.
 */
import { type ReactNode, useState } from 'react';
import { go } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import { paths } from '../../core/paths';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import type { FieldForm } from '../../ui/form/fieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { Icon } from '../../ui/kit/pictures/Icon';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { ExitHeader } from '../../ui/parts/ExitHeader';
import { FamilyMemberForm } from './FloaterFamilyMemberScreen';
import { type FamilyMember, relationships, useFloaterFamily } from './floaterFamily';
import './FloaterFamilyList.css';

interface FloaterFamilyProps {
  /** The application that the family belongs to. Without one it is forgotten. */
  application?: string;
  choice?: ReactNode;
  readOnly?: boolean;
  finalSubmit?: () => void;
}

/** What is known of a member: "Spouse, 12/03/1990". */
function About({ form }: { form: FieldForm }) {
  const t = useT();
  // Subscribes to the values, so the card is drawn again while its member is being edited.
  const { relationship, dateOfBirth } = useSignal(form.values);
  const relation = relationships.find(({ id }) => id === relationship);
  // A part that is not known drops out before the join: without a relationship the date stands
  // alone, with no comma before it.
  const known = [relation && t(relation.value), formatDate(textOf(dateOfBirth), 'dd/mm/yyyy')].filter(Boolean);
  return known.length > 0 && <small className="muted">{known.join(', ')}</small>;
}

export function FloaterFamily({ application, choice, readOnly, finalSubmit }: FloaterFamilyProps) {
  const t = useT();
  const family = useFloaterFamily(application);
  // Holds the member's own pair, not its place in the list, so `opened[1]` is the very form that
  // the card reads. Undefined means that the sheet is shut.
  const [opened, open] = useState<FamilyMember>();
  const close = () => open(undefined);
  return (
    <Page
      className="ground"
      header={
        <>
          <ExitHeader name="Family Details" back={() => go(paths.leads)} />
          {choice}
        </>
      }
      footer={!readOnly && <CooldownButton title="Proceed" onClick={finalSubmit} />}
    >
      <div className="stack floater-family">
        {family.members.map(member => {
          // The id serves as the key, so removing one card leaves the others tied to their own
          // forms.
          const [id, form] = member;
          return (
            <div key={id} className="card row">
              <button type="button" className="plain grow" disabled={readOnly} onClick={() => open(member)}>
                <b>{t('Floater Member')}</b>
                <About form={form} />
              </button>
              {!readOnly && (
                <button type="button" className="plain delete" onClick={() => family.remove(member)}>
                  {t('Delete')}
                </button>
              )}
            </div>
          );
        })}
        {!readOnly && (
          <CooldownButton fill="outline" expand="block" noTimer onClick={family.add}>
            <Icon name="plus" />
            <span className="visually-hidden">{t('Add')}</span>
          </CooldownButton>
        )}
      </div>
      <SheetModal isOpen={Boolean(opened)} close={close} cross={false}>
        {opened && <FamilyMemberForm form={opened[1]} close={close} />}
      </SheetModal>
    </Page>
  );
}

/** Opened by its address, the list belongs to no application. */
export default function FloaterFamilyList() {
  return <FloaterFamily />;
}
