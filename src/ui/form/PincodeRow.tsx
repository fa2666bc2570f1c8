import { useEffect, useEffectEvent, useRef } from 'react';
import { getAt } from '../../core/base/values';
import { placeOfCode } from '../../core/form/place';
import { rowsIn } from '../../core/http/rowsIn';
import { showToast } from '../../core/page/toast';
import { checkPincode, type Place } from '../../core/requests/lookups';
import { useT } from '../../core/text/text';
import { isSameName } from '../../core/text/words';
import { useReply } from '../screens/useReply';
import { CityStatePicker } from './CityStatePicker';
import type { RowProps } from './rowProps';
import { TypedRow } from './TypedRow';
import { useFormPart, useFormValue } from './useFormValue';

/** A pin code with the city and state that belong to it: found by the server, chosen where there are several. */
export function PincodeRow(props: RowProps) {
  const { field, value, readOnly } = props;
  const { cityName = 'city', stateName = 'state', pincodeRole } = field;
  const code = String(value ?? '');
  const t = useT();
  const part = useFormPart();
  const city = useFormValue(values => getAt(values, cityName) as string);
  const state = useFormValue(values => getAt(values, stateName) as string);
  const locked = readOnly && Boolean(city) && !field.choosesCity;
  const asks = code.length === 6 && !locked;
  const { reply, waiting } = useReply(checkPincode, asks && { data: { pincode: code, role: pincodeRole }, once: true });

  const places = locked ? [] : rowsIn(reply?.list);
  const isOffered = !city || places.some(({ Region }) => isSameName(Region, city));

  const put = (chosen: { city: string; state: string }) => {
    part.put({ [cityName]: chosen.city, [stateName]: chosen.state });
    // An address that is the same has the same city.
    if (field.brings) part.put(field.brings(getAt(part.get(), field.name), part.get()));
  };

  /** A code that is only to be read is the lead's, and may be another than the city was stored with. */
  const isStored = () =>
    !field.choosesCity && ![field.name, cityName].some(name => part.form.isChanged(part.nameOf(name)));

  const take = useEffectEvent((found: readonly Place[], isChosen: boolean) => {
    const chosen = isChosen ? { city, state } : {};
    const next = placeOfCode(found, chosen, { isStored: isStored(), takesFirst: field.takesFirstCity });
    if (next.city !== (city ?? '') || next.state !== (state ?? '')) put(next);
    if (!found.length && !next.city) showToast({ type: 'error', message: t('Please Check Pin Code No.') });
  });
  // A record that arrives later may hold the code alone, and empty the city that was found for it.
  const hasCity = Boolean(city);
  useEffect(() => {
    if (reply) take(rowsIn(reply.list), hasCity);
  }, [reply, hasCity]);

  /** The place that each code was left with. */
  const { current: left } = useRef(new Map<string, { city: string; state: string }>());

  const type = (typed: unknown) => {
    if (city) left.set(code, { city, state });
    props.onChange(typed);
    // Whoever comes back to a code has its city again: nobody else may know it any more.
    const isBack = !part.form.isChanged(part.nameOf(field.name));
    const stored = (name: string) => ((isBack && part.form.stored(part.nameOf(name))) || '') as string;
    const place = left.get(String(getAt(part.get(), field.name)));
    put(place ?? { city: stored(cityName), state: stored(stateName) });
  };

  // The hint shows without an answer, too: it leads back to the field, and a key in it asks again.
  const toChoose = asks && !waiting && !(city && state) ? t('City or State is not selected') : undefined;
  return (
    <div className="stack">
      <TypedRow {...props} field={{ maxLength: 6, ...field }} onChange={type} error={props.error ?? toChoose} />
      <CityStatePicker
        pinCodeData={isOffered ? places : [{ Region: city, State: state }, ...places]}
        city={city}
        state={state}
        onChange={put}
        disabled={locked}
      />
    </div>
  );
}
