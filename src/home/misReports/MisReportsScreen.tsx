/*
 * Holds the form that downloads a report, with the filters that narrow it below the fields.
 * `MisReportForm` keeps the applied filters in its state and lends them to `Narrowing`, which
 * shows them only if the chosen report has a `search_filter`. The same flag is asked again at
 * sending, so a report that can't be narrowed goes out without them.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { useAppSelector } from '../../core/store/store';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { useFormValue } from '../../ui/form/useFormValue';
import { Divider } from '../../ui/kit/page/Divider';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { type Applied, exportReport, misFields, reportOf } from './misReport';
import { SearchFilters } from './SearchFilters';
import './MisReportsScreen.css';

/** The firm's reports as spreadsheets. Whoever leaves by the arrow finds an empty form the next time. */
export default function MisReportsScreen() {
  // The number serves as the form's `key`: when it changes, React builds the form anew, and the
  // values and applied filters of the old one are gone.
  const [visit, setVisit] = useState(0);
  const leave = () => {
    go(paths.home);
    setVisit(visit + 1);
  };
  return <MisReportForm key={visit} leave={leave} />;
}

function MisReportForm({ leave }: { leave: () => void }) {
  const userId = useAppSelector(state => state.users.user_details?.id);
  // Passed as a function, so that it runs for the first render only. A call in its place would
  // make new field objects at each render.
  const [fields] = useState(misFields);
  const form = useFieldForm(fields);
  const [applied, setApplied] = useState<readonly Applied[]>([]);
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="MIS REPORTS" back={leave} />}
      proceed={sent => exportReport(sent, reportOf(sent).search_filter ? applied : [], userId)}
      proceedTitle="DOWNLOAD"
    >
      <Narrowing applied={applied} setApplied={setApplied} />
    </StepFrame>
  );
}

interface NarrowingProps {
  applied: readonly Applied[];
  setApplied: (applied: readonly Applied[]) => void;
}

/** What narrows the chosen report, as far as it can be narrowed. */
function Narrowing(props: NarrowingProps) {
  // The `id` is also the key of the filters below: another report starts with no half-entered
  // filter of the one before.
  const { id, search_filter, filter } = useFormValue(reportOf);
  return (
    <>
      {search_filter && (
        <div className="stack mis-filters">
          <Divider />
          <SearchFilters key={id} report={id} {...props} />
        </div>
      )}
      {filter && <Divider />}
    </>
  );
}
