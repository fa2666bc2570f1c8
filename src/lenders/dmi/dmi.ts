import { ProductCategory } from '../../core/tables/products';
import type { LenderForm } from '../lenderForm';
import { dmiHomeLoan } from './homeLoan';

const dmi: LenderForm = {
  title: 'DMI Specific Form',
  steps: category => (category === ProductCategory.BUSINESS_LOAN ? [] : [dmiHomeLoan]),
};

export default dmi;
