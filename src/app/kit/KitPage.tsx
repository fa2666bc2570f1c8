import type { ComponentType } from 'react';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import './KitPage.css';

const sections = import.meta.glob<{ default: ComponentType }>('./sections/*.tsx', { eager: true });

const titleOf = (file: string) => file.replace(/.*\/(.*)\.tsx$/, '$1');

/** The components in their states, for people who build screens. Not in the production build. */
export default function KitPage() {
  return (
    <Page header={<PageHeader name="Kit" />}>
      {Object.entries(sections).map(([file, { default: Section }]) => (
        <section key={file} className="kit-section" id={titleOf(file)}>
          <h2>{titleOf(file)}</h2>
          <Section />
        </section>
      ))}
    </Page>
  );
}
