import { goBack } from '../../core/address';
import { optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { getConsultantCities, getConsultantDesignations } from '../../core/requests/catalogue';
import { productCosnultationFilter } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { type Filter, FilterPage } from '../../ui/lists/FilterPage';

const several = (name: string, label: string, searchHint: string, options: Field['options']): Field[] => [
  { name, kind: 'list', label, many: true, searchHint, options },
];

const filters: Filter[] = [
  {
    title: 'City',
    fields: several(
      'citySelection',
      'City',
      'Choose Cities',
      optionsOf(getConsultantCities, { loader: false }, 'location'),
    ),
  },
  {
    title: 'Designation',
    fields: several(
      'designationSelection',
      'Designation',
      'Choose Designations',
      optionsOf(getConsultantDesignations, { loader: false }, 'designation'),
    ),
  },
];

/** Narrows the consultants of a lender. */
export default function ConsultationFilterScreen() {
  const dispatch = useAppDispatch();
  const citySelection = useAppSelector(state => state.lead.citySelection);
  const designationSelection = useAppSelector(state => state.lead.designationSelection);
  const stored = { citySelection, designationSelection };

  const apply = (changed: Partial<typeof stored>) => {
    dispatch(productCosnultationFilter({ ...stored, ...changed }));
    goBack();
  };
  const clear = () => void dispatch(productCosnultationFilter({}));
  const leave = () => {
    clear();
    goBack();
  };

  return <FilterPage filters={filters} record={stored} apply={apply} clear={clear} leave={leave} />;
}
