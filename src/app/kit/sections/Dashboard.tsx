import { useState } from 'react';
import { DesktopNavMenu } from '../../../ui/parts/DesktopNavMenu';
import { LeadTypeTabs } from '../../../ui/parts/LeadTypeTabs';

const leadTypes = ['Loans', 'Insurance', 'Real Estate'].map((value, id) => ({ id, value }));

export default function Dashboard() {
  const [type, setType] = useState('Loans');
  return (
    <>
      <LeadTypeTabs
        leadTypes={leadTypes}
        activeLeadType={type}
        handleTabLeadTypeChange={({ value }) => setType(value)}
      />
      <DesktopNavMenu />
    </>
  );
}
