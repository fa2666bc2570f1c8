/*
 * Shows the dashboard's parts one below another with sample data. The chosen lead type is held
 * here and handed back to the tabs, while the carousel draws a card for each type whatever is
 * chosen.
 */
import { useState } from 'react';
import { Skeleton } from '../../../ui/kit/page/Skeleton';
import { Carousel } from '../../../ui/kit/pictures/Carousel';
import { DashboardHeader } from '../../../ui/parts/dashboard/DashboardHeader';
import { DesktopNavMenu } from '../../../ui/parts/dashboard/DesktopNavMenu';
import { LeadTypeTabs } from '../../../ui/parts/leads/LeadTypeTabs';

/**
 * Ids count from 0, so Loans is 0; the chosen tab is remembered by its value, not its id.
 */
const leadTypes = ['Loans', 'Insurance', 'Real Estate'].map((value, id) => ({ id, value }));

export default function Dashboard() {
  const [type, setType] = useState('Loans');
  return (
    <>
      <DashboardHeader name="Meenakshi Raghunathan" />
      <DashboardHeader name="Teams" src="/images/icons/favicon.svg" hideWelecomeText />
      <LeadTypeTabs
        leadTypes={leadTypes}
        activeLeadType={type}
        handleTabLeadTypeChange={({ value }) => setType(value)}
      />
      <DesktopNavMenu />
      <Carousel label="Cards">
        {leadTypes.map(({ value }) => (
          <article key={value} className="card">
            {value}
            <Skeleton height={60} />
          </article>
        ))}
      </Carousel>
    </>
  );
}
