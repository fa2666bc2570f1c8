/*
 * Offers the cities and states of a pin code's places as two groups of chips. A click reports the
 * city and state of one and the same place, so the two fit together. The component keeps no choice
 * itself: the chips are marked by the `city` and `state` passed in.
 */
import type { Place } from '../../core/requests/lookups';
import { useT } from '../../core/text/text';
import { isSameName, textOf } from '../../core/text/words';
import { Chip } from '../kit/buttons/Chip';

interface CityAndState {
  city: string;
  state: string;
}

interface CityStatePickerProps extends Partial<CityAndState> {
  /** All places of the pin code that was entered. */
  pinCodeData?: readonly Place[];
  onChange: (chosen: CityAndState) => void;
  /** To be read only. */
  disabled?: boolean;
}

/** Choosing a city sets its state, choosing a state sets its first city. */
export function CityStatePicker({ pinCodeData = [], city, state, onChange, disabled }: CityStatePickerProps) {
  const t = useT();

  // Skips places without this name and keeps the first of each name. Pune and Nashik, both in
  // Maharashtra, give two city chips but one state chip, and that one reports Pune.
  const chips = (title: string, key: keyof Place, chosen?: string) => (
    <section>
      <h3>{t(title)}</h3>
      <div className="chips">
        {pinCodeData
          .filter(
            (place, at) => place[key] && pinCodeData.findIndex(first => isSameName(first[key], place[key])) === at,
          )
          .map(({ Region, State, [key]: text }) => (
            <Chip
              key={textOf(text)}
              chosen={isSameName(text, chosen)}
              disabled={disabled}
              onClick={() => onChange({ city: Region, state: State })}
            >
              {textOf(text)}
            </Chip>
          ))}
      </div>
    </section>
  );

  if (!pinCodeData.length) return null;
  return (
    <div className="stack">
      {chips('City', 'Region', city)}
      {chips('State', 'State', state)}
    </div>
  );
}
