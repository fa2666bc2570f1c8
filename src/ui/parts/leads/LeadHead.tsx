import type { ReactNode } from 'react';
import type { PersonName } from '../../../core/records/common';
import { useT } from '../../../core/text/text';
import { fullName, textOf } from '../../../core/text/words';
import { InitialAvatar } from '../../kit/pictures/InitialAvatar';
import { Photo } from '../../kit/pictures/Photo';
import { useSpokenHeading } from '../../screens/useSpoken';
import './LeadHead.css';

interface LeadHeadProps {
  /** The number by which the lead is known: "# L4998". */
  number: string;
  customer: PersonName;
  /** The address of the customer's photo. */
  photo?: string;
  /** What the lead is about: product and purpose. */
  about?: ReactNode;
  /** A `StatusPill`. */
  stage?: ReactNode;
  /** Stands below the line: sums, and the ways to the customer. */
  children?: ReactNode;
}

/** Who the customer or the partner is, at the top of their page. */
export function LeadHead({ number, customer, photo, about, stage, children }: LeadHeadProps) {
  const t = useT();
  const named = { ...customer, first_name: textOf(customer.first_name) || t('Unknown') };
  return (
    <section className="card lead-head">
      <div className="row">
        {photo ? (
          <Photo src={photo} size={72} />
        ) : (
          <InitialAvatar value={named.first_name} width={72} height={72} fontSize={44} />
        )}
        <div className="grow">
          <span className="muted small">{number}</span>
          <h2 ref={useSpokenHeading()}>{fullName(named)}</h2>
          {about && <p className="muted">{about}</p>}
          {stage}
        </div>
      </div>
      <footer>{children}</footer>
    </section>
  );
}
