import { go } from '../../core/address';
import { Segments } from '../../ui/kit/buttons/Segments';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import type { Who } from './personSections';
import './PersonChoice.css';

interface PersonChoiceProps {
  /** The people, with the titles of their pages. */
  people: readonly { name: Who; title: string }[];
  chosen: Who;
  onChange: (who: Who) => void;
}

/** Below the header: whose page is open. */
export const PersonChoice = ({ people, chosen, onChange }: PersonChoiceProps) => (
  <div className="person-choice">
    <Segments segments={people} chosen={chosen} onChange={onChange} />
  </div>
);

/** What a person's page is opened with. */
export interface PersonOpened {
  /** The user is led back to what the person has left out. */
  isMissed?: true;
}

/** Whose page is open, on a screen that has one for each person below its own `path`. */
export function usePerson(path: string, isCouple: boolean) {
  const here = useHere().place.path;
  useEnter(() => {
    if (here === path) go(`${path}/tabs/proposer`, { replace: true });
  });
  const who: Who = isCouple && here.endsWith('/assured') ? 'assured' : 'proposer';
  const open = (next: Who, state?: PersonOpened) =>
    next !== who && go(`${path}/tabs/${next}`, { replace: true, state });
  return [who, open] as const;
}
