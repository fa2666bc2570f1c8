import { type ReactNode, useMemo, useState } from 'react';
import { paths } from '../../core/paths';
import type { InsuranceApplication } from '../../core/records/insurance';
import { findInsurancePlaces } from '../../core/requests/modules/lookups';
import { CopyAddress } from '../../modules/CopyAddress';
import { DoNotRefreshBanner } from '../../modules/DoNotRefreshBanner';
import { PostOffices } from '../../modules/PostOffices';
import { SectionTabs } from '../../modules/SectionTabs';
import { type OpenSection, useSections } from '../../modules/sections';
import { address } from '../fields/address';
import InsuranceDocumentDetailsForm from './InsuranceDocumentDetailsForm';
import { personSections, type Who } from './personSections';

interface PersonDetailsTabsProps {
  who: Who;
  application?: InsuranceApplication;
  sections: readonly OpenSection[];
  chosen: string;
  onChange: (section: string) => void;
  showDocuments?: boolean;
  readOnly?: boolean;
  /** Below the header: whose details they are. */
  choice?: ReactNode;
  /** The next step, beside the save of the policy that the person has. */
  next?: ReactNode;
  /** Hears that the last section of somebody without a policy is saved, or that no document is missing. */
  onEnd?: () => void;
}

const places = { pincode: <PostOffices row={findInsurancePlaces} /> };

/** All that an insurer wants to know of one person. */
export function PersonDetailsTabs(props: PersonDetailsTabsProps) {
  const { who, application, sections, showDocuments, next, onEnd, ...tabs } = props;
  const storedOf = (name: string) => sections.find(section => section.name === name)?.stored;
  const documents = (
    <InsuranceDocumentDetailsForm
      who={application && who}
      choice={props.choice}
      readOnly={props.readOnly}
      done={onEnd}
    />
  );
  return (
    <SectionTabs
      {...tabs}
      sections={sections}
      exit={paths.leads}
      onEnd={onEnd}
      own={{
        basic: { intro: <DoNotRefreshBanner /> },
        permanent: { notes: places },
        current: {
          notes: places,
          intro: <CopyAddress fields={address} permanent={storedOf('permanent')} current={storedOf('current')} />,
        },
        // More can be done here once the policy is saved.
        policy: { next, onSaved: undefined },
      }}
      others={showDocuments ? [{ name: 'document', tab: 'Document Details', page: documents }] : []}
    />
  );
}

/** Opened by its address, the page belongs to no application. */
export default function PersonDetailsTabsScreen() {
  const [chosen, setChosen] = useState('basic');
  const sections = useSections(useMemo(() => personSections('assured'), []));
  return <PersonDetailsTabs who="assured" sections={sections} chosen={chosen} onChange={setChosen} showDocuments />;
}
