import type { ReactNode } from 'react';
import type { Id, Option } from '../../../core/records/common';
import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { SelectDropdown } from '../../kit/fields/SelectDropdown';
import { LenderChannel, LenderLogo } from '../LenderLogo';
import './Applications.css';

interface ApplicationsProps {
  /** The stages by which the applications are narrowed. */
  stages: readonly Option[];
  stage?: string;
  choose: (stage: string) => void;
  children: ReactNode;
}

/** To whom a lead has applied. */
export const Applications = ({ stages, stage, choose, children }: ApplicationsProps) => (
  <section className="card lead-applications">
    <div className="row">
      <h3 className="grow">{useT()('Applications')}</h3>
      <SelectDropdown
        data={stages.map(({ id, value }) => ({ id: textOf(id), value }))}
        value={stage}
        setValue={choose}
      />
    </div>
    {children}
  </section>
);

interface ApplicationProps {
  id?: Id;
  /** The lender or the insurer. */
  name?: string;
  /** What its picture is found by, where that is not the name. */
  icon?: unknown;
  /** "Online", "Offline". */
  channel: string;
  /** Stands above the name. */
  notes?: ReactNode;
  /** What was reported of the application, line by line. */
  reported?: ReactNode;
  /** Where the application stands, and what can be done with it. */
  children: ReactNode;
}

/** One application: its lender, what was reported of it, and where it stands. */
export const Application = ({ id, name, icon, channel, notes, reported, children }: ApplicationProps) => (
  <li className="lead-application">
    <LenderLogo name={textOf(icon) || name} />
    <div className="grow">
      <span className="muted small">#A{id}</span>
      {notes}
      <h3>{textOf(name)}</h3>
    </div>
    <LenderChannel status={channel} />
    <div className="reported">{reported}</div>
    <div className="stages">{children}</div>
  </li>
);
