import { type ReactNode, useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { FamilyMemberForm } from './FloaterFamilyMemberScreen';
import { type FamilyMember, relationships, useFloaterFamily } from './floaterFamily';
import './FloaterFamilyList.css';

interface FloaterFamilyProps {
  family: ReturnType<typeof useFloaterFamily>;
  choice?: ReactNode;
  readOnly?: boolean;
  finalSubmit?: () => void;
}

/** What is known of him: "Spouse, 12/03/1990". */
function About({ values: { relationship, dateOfBirth } = {} }: FamilyMember) {
  const t = useT();
  const relation = relationships.find(({ id }) => id === relationship);
  if (!relation) return null;
  return (
    <small className="muted">
      {t(relation.value)}, {formatDate(String(dateOfBirth), 'dd/mm/yyyy')}
    </small>
  );
}

export function FloaterFamily({ family, choice, readOnly, finalSubmit }: FloaterFamilyProps) {
  const t = useT();
  const [opened, setOpened] = useState<string>();
  const member = family.members.find(({ id }) => id === opened);
  const close = () => setOpened(undefined);
  return (
    <Page
      className="ground"
      header={
        <>
          <PageHeader name="Family Details" backButton needArrow needArrowOnClick={() => go(paths.leads)} />
          {choice}
        </>
      }
      footer={!readOnly && <CooldownButton title="Proceed" onClick={finalSubmit} />}
    >
      <div className="stack floater-family">
        {family.members.map(one => (
          <div key={one.id} className="card row">
            <button type="button" className="plain grow" disabled={readOnly} onClick={() => setOpened(one.id)}>
              <b>{t('Floater Member')}</b>
              <About {...one} />
            </button>
            {!readOnly && (
              <button type="button" className="plain delete" onClick={() => family.remove(one.id)}>
                {t('Delete')}
              </button>
            )}
          </div>
        ))}
        {!readOnly && (
          <CooldownButton fill="outline" expand="block" noTimer onClick={family.add}>
            <Icon name="plus" />
            <span className="visually-hidden">{t('Add')}</span>
          </CooldownButton>
        )}
      </div>
      <SheetModal
        isOpen={Boolean(member)}
        handleClose={close}
        modalTitle="Family Member Details"
        breakpoints={[0, 1]}
        initialBreakpoint={1}
        needContentWrapper={false}
        modalContent={
          member && (
            <FamilyMemberForm
              values={member.values}
              close={close}
              save={values => {
                family.keep(member.id, values);
                close();
              }}
            />
          )
        }
      />
    </Page>
  );
}

/** Opened by its address, it belongs to no application. */
export default function FloaterFamilyList() {
  return <FloaterFamily family={useFloaterFamily()} />;
}
