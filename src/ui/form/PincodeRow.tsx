import { useEffect, useEffectEvent, useState } from 'react';
import { getAt } from '../../core/form/field';
import { showToast } from '../../core/page/toast';
import { checkPincode, type Place } from '../../core/requests/lookups';
import { useAppDispatch } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CityStatePicker } from '../parts/CityStatePicker';
import type { RowProps } from './rowProps';
import { TypedRow } from './TypedRow';
import { useFormPart, useFormValue } from './useFormValue';

const only = (places: readonly Place[], key: keyof Place) => {
  const [first] = places;
  return first && places.every(place => place[key] === first[key]) ? first[key] : '';
};

/** A pin code with the city and state that belong to it: found by the server, chosen where there are several. */
export function PincodeRow(props: RowProps) {
  const { field, value } = props;
  const { cityName = 'city', stateName = 'state', pincodeRole } = field;
  const code = String(value ?? '');
  const t = useT();
  const dispatch = useAppDispatch();
  const part = useFormPart();
  const [places, setPlaces] = useState<readonly Place[]>();
  const city = useFormValue(values => getAt(values, cityName) as string);
  const state = useFormValue(values => getAt(values, stateName) as string);

  const put = (chosen: { city: string; state: string }) =>
    part.put({ [cityName]: chosen.city, [stateName]: chosen.state });

  const take = useEffectEvent((found: readonly Place[]) => {
    setPlaces(found);
    // A saved choice of several cities stays.
    if (found.some(place => place.Region === city && place.State === state)) return;
    put({ city: only(found, 'Region'), state: only(found, 'State') });
    if (!found.length) showToast({ type: 'error', message: t('Please Check Pin Code No.') });
  });

  useEffect(() => {
    setPlaces(undefined);
    if (code.length !== 6) return;
    let asked = true;
    const data = { pincode: code, role: pincodeRole };
    dispatch(checkPincode({ data }))
      .unwrap()
      .then(reply => {
        if (!asked) return;
        if (reply?.status) take(reply.list ?? []);
        // The hint leads back to the field: a key in it asks again.
        else setPlaces([]);
      });
    return () => {
      asked = false;
    };
  }, [code, dispatch, pincodeRole]);

  const type = (typed: unknown) => {
    props.onChange(typed);
    // A key that a full field refused changes nothing.
    if (typed !== value) put({ city: '', state: '' });
  };

  const toChoose = places && !city ? t('City or State is not selected') : undefined;
  return (
    <div className="stack">
      <TypedRow {...props} field={{ maxLength: 6, ...field }} onChange={type} error={props.error ?? toChoose} />
      {!props.readOnly && <CityStatePicker pinCodeData={places} city={city} state={state} onChange={put} />}
    </div>
  );
}
