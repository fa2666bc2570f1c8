import { type MouseEvent, type ReactNode, useId } from 'react';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Tick } from '../kit/fields/Tick';
import { StatusPill } from '../kit/page/StatusPill';
import { Icon, type IconName } from '../kit/pictures/Icon';
import { ContactLinks } from '../parts/ContactLinks';
import './RecordCard.css';

export interface Fact {
  icon?: IconName;
  /** The address of a picture, where a drawn icon won't do: a lender's logo, a product. */
  image?: string;
  text: ReactNode;
  /** The fact takes the whole width. */
  wide?: boolean;
}

export interface RecordCardProps {
  /** The number by which the record is known: "# L5003". */
  number: string;
  date?: string;
  name: string;
  /** Where the record stands, and what else tells it apart. */
  pills?: readonly (string | undefined)[];
  facts?: readonly Fact[];
  /** What is said at the foot: a label and its value. */
  foot?: readonly [label: string, value: ReactNode];
  /** Whom the foot's links call. */
  mobile?: string | number;
  /** Further buttons of the foot. */
  children?: ReactNode;
  onClick: () => void;
  /** Whether the record is ticked, in a list where several can be chosen. */
  chosen?: boolean;
  onChoose?: () => void;
}

/** A lead, a partner, a policy as one of many. A tap opens it, wherever it has no button of its own. */
export function RecordCard(props: RecordCardProps) {
  const { number, date, name, pills = [], facts = [], foot, mobile, children, onClick, chosen, onChoose } = props;
  const t = useT();
  const nameId = useId();
  const said = pills.map(textOf).filter(Boolean);

  const tap = ({ target }: MouseEvent<HTMLElement>) => {
    if (!(target as Element).closest('label, footer a, footer button')) onClick();
  };

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: keys press the name, which is its button
    <article className="record-card card" onClick={tap}>
      <div className="record-top">
        <span>{number}</span>
        <span>{date}</span>
      </div>
      <h3>
        {onChoose && (
          <label>
            <Tick checked={chosen} onChange={onChoose} aria-labelledby={nameId} />
          </label>
        )}
        <button id={nameId} type="button" className="plain">
          {textOf(name)}
        </button>
      </h3>
      {said.length > 0 && (
        <div className="record-pills">
          {said.map(pill => (
            <StatusPill key={pill}>{pill}</StatusPill>
          ))}
        </div>
      )}
      <div className="record-facts">
        {facts.map(({ icon, image, text, wide }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change their places
          <div key={at} className={wide ? 'wide' : undefined}>
            {icon && <Icon name={icon} size={18} />}
            {image && <img src={image} alt="" width={18} height={18} />}
            <span>{typeof text === 'string' ? t.answer(text) : text}</span>
          </div>
        ))}
      </div>
      {(foot || mobile || children) && (
        <footer>
          <div className="grow">
            {foot && (
              <>
                <small>{t(foot[0])}</small>
                <b>{foot[1]}</b>
              </>
            )}
          </div>
          {mobile && <ContactLinks mobile={mobile} />}
          {children}
        </footer>
      )}
    </article>
  );
}
