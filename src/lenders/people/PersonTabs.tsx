/*
 * Draws the row of tabs that leads from person to person. Tabs are picked from the step's places,
 * and the index in that shortened list is the segment's name, so a press is looked up there and
 * passed to `open`.
 */
import { useEffect, useRef } from 'react';
import { useT } from '../../core/text/text';
import { Segments } from '../../ui/kit/buttons/Segments';
import { useWide } from '../../ui/kit/useWide';
import { type AnyPeopleStep, isSamePlace, type PageTab, type Place } from './people';
import './people.css';

const oneApplicant: readonly PageTab[] = [['Applicant Form', 'App. Form']];
const oneCoApplicant: PageTab = ['Co-Applicant Form', 'Co. Form'];

interface PersonTabsProps {
  step: AnyPeopleStep;
  place: Place;
  places: readonly Place[];
  open: (place: Place) => void;
}

/** The people of a form; the applicant's pages, too, where they are called by names. */
export function PersonTabs({ step, place, places, open }: PersonTabsProps) {
  const t = useT();
  const wide = useWide();
  const { tabs = oneApplicant, one } = step;
  const titled = ([long, short]: PageTab) => t(wide ? long : short);

  // A person is shown by his first page. The applicant's further pages join in where the step
  // names them, so `tabs` needs a name for each of them.
  const shown = places.filter(({ person, page }) => page === 0 || (person === undefined && step.tabs));
  const titleOf = ({ person, page }: Place) => {
    if (person === undefined) return titled(tabs[page] as PageTab);
    return one ? titled(oneCoApplicant) : `${t('Co-Form')} ${person + 1}`;
  };
  // The person's last tab at or before the page in hand: a co-applicant's second page has no tab
  // of its own and lights up his first.
  const chosen = shown.findLastIndex(one => one.person === place.person && one.page <= place.page);

  // Each page draws the row anew, and there may be more people than fit.
  const row = useRef<HTMLDivElement>(null);
  useEffect(() => {
    row.current?.querySelector('[aria-pressed="true"]')?.scrollIntoView({ block: 'nearest', inline: 'center' });
  }, []);

  return (
    <div className="person-tabs" ref={row}>
      <Segments
        segments={shown.map((one, name) => ({ name, title: titleOf(one) }))}
        chosen={chosen}
        onChange={name => {
          const next = shown[name];
          // On a co-applicant's second page his tab stands for his first, so `isSamePlace` alone
          // would let a press on the lit tab throw him back.
          if (next && name !== chosen && !isSamePlace(next, place)) open(next);
        }}
      />
    </div>
  );
}
