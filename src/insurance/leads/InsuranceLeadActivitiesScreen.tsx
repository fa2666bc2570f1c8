import { useSignal } from '../../core/base/signal';
import { Activities } from '../../modules/LeadHistory';
import { insuranceLead } from './insuranceLeads';

export default function InsuranceLeadActivitiesScreen() {
  return <Activities activities={useSignal(insuranceLead)?.activities} />;
}
