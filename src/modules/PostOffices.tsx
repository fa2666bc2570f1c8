import { useEffect, useEffectEvent, useId } from 'react';
import type { Values } from '../core/base/values';
import { type More, textField } from '../core/form/blocks/text';
import { exactLength } from '../core/form/rules';
import type { RequestRow } from '../core/http/createApiThunk';
import { rowsIn } from '../core/http/rowsIn';
import type { Place } from '../core/requests/lookups';
import { useT } from '../core/text/text';
import { textOf } from '../core/text/words';
import { useFormPart, useFormValue } from '../ui/form/useFormValue';
import { Chip } from '../ui/kit/buttons/Chip';
import { useReply } from '../ui/screens/useReply';
import './PostOffices.css';

/**
 * Only what the user types or pastes is looked up: a stored or copied address has its city. While one digit is missing, that
 * city stays.
 */
function seek(code: unknown): Values {
  const { length } = textOf(code);
  if (length === 5) return { sought: undefined };
  return { sought: length === 6 ? code : undefined, places: undefined, city: '', state: '' };
}

/** A pin code whose city and state are found by `PostOffices`, which stands below it. */
export const placeFields = ({ missing = 'Pincode is required', optional }: Pick<More, 'missing' | 'optional'> = {}) => [
  textField('pincode', 'Pin Code *', {
    missing,
    formats: [exactLength(6, 'Pincode must be 6 digits')],
    habits: ['digits'],
    maxLength: 6,
    brings: seek,
  }),
  textField('city', 'City', { readOnly: true, optional }),
  textField('state', 'State', { readOnly: true, optional }),
];

const nameOf = ({ Region, State }: Place) => `${textOf(Region)}, ${textOf(State)}`;

/** Servers name a place once for each of its offices. */
const distinct = (places: readonly Place[]) => [...new Map(places.map(place => [nameOf(place), place])).values()];

interface PostOfficesProps {
  /** Gives the places of a `pincode`. */
  row: RequestRow<{ list?: Place[] }>;
}

/** Fills in the only city of a pin code, and asks where there are several. */
export function PostOffices({ row }: PostOfficesProps) {
  const t = useT();
  const title = useId();
  const { put } = useFormPart();
  const city = useFormValue(values => values.city);
  const state = useFormValue(values => values.state);
  // The form alone knows these two: what is found stays when its page is left and opened again.
  const sought = useFormValue(values => values.sought);
  const places = useFormValue(values => values.places as readonly Place[] | undefined) ?? [];
  const { reply, failed, load } = useReply(row, Boolean(sought) && { data: { pincode: sought } });

  const choose = ({ Region, State }: Place) => put({ city: textOf(Region), state: textOf(State) });
  const take = useEffectEvent((found: readonly Place[]) => {
    put({ sought: undefined, places: found });
    const [only] = found;
    if (only && found.length === 1) choose(only);
  });
  useEffect(() => {
    if (reply) take(distinct(rowsIn(reply.list)));
  }, [reply]);

  // City and state can't be typed: without an answer the address could not be saved.
  if (failed)
    return (
      <button type="button" className="plain link" onClick={load}>
        {t('Try again')}
      </button>
    );
  if (places.length < 2) return null;
  return (
    <fieldset className="field-group post-offices" aria-labelledby={title}>
      <legend className="field-title" id={title}>
        {t('Post Office')}
      </legend>
      <div className="chips">
        {places.map(place => (
          <Chip
            key={nameOf(place)}
            chosen={place.Region === city && place.State === state}
            onClick={() => choose(place)}
          >
            {nameOf(place)}
          </Chip>
        ))}
      </div>
    </fieldset>
  );
}
