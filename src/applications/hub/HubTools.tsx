import type { LoanApplication } from '../../core/records/application';
import { useT } from '../../core/text/text';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { SelectAll, type Selection } from '../../ui/lists/Selection';
import './HubTools.css';

/** The kinds of applications, by the way in which their lenders take them. */
const kinds = [
  { id: 'select', value: 'Select' },
  { id: 'online', value: 'Online' },
  { id: 'offline', value: 'Offline' },
  { id: 'redirect', value: 'redirect' },
];

/** The kind that is chosen at first: all applications show. */
export const everyKind = 'select';

export const isOfKind = (kind: string, { app_off_status }: LoanApplication) =>
  kind === everyKind || app_off_status === kind;

interface HubToolsProps {
  kind: string;
  show: (kind: string) => void;
  /** Given while several applications are chosen. */
  selection?: Selection;
  /** Begins to choose several, where any application can still be closed. */
  choose?: () => void;
}

/** Stands above the lead's applications: chooses which of them show, and several at once. */
export function HubTools({ kind, show, selection, choose }: HubToolsProps) {
  const t = useT();
  return (
    <div className="hub-tools">
      {selection && <SelectAll selection={selection} />}
      {!selection && choose && (
        <button type="button" className="plain link" onClick={choose}>
          {t('Bulk Status Update')}
        </button>
      )}
      <SelectDropdown data={kinds} value={kind} setValue={show} />
    </div>
  );
}
