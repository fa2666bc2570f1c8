/*
 * Draws a row of chips, one for each lead type, and reports the whole type that was clicked. Which
 * one is active is the caller's to keep: a click changes nothing here until a new `activeLeadType`
 * comes in.
 */
import { useT } from '../../../core/text/text';
import { Chip } from '../../kit/buttons/Chip';
import './LeadTypeTabs.css';

export interface LeadType {
  id: number | string;
  /** The type's name, and what tells it apart. */
  value: string;
  icon?: string;
}

interface LeadTypeTabsProps {
  leadTypes?: readonly LeadType[];
  /**
   * Matched against a type's `value`, not its `id`, and before translation.
   */
  activeLeadType?: string;
  handleTabLeadTypeChange: (type: LeadType) => void;
}

export function LeadTypeTabs({ leadTypes = [], activeLeadType, handleTabLeadTypeChange }: LeadTypeTabsProps) {
  const t = useT();
  return (
    <div className="lead-type-tabs">
      {leadTypes.map(type => (
        <Chip key={type.id} chosen={type.value === activeLeadType} onClick={() => handleTabLeadTypeChange(type)}>
          {type.icon && <img src={type.icon} alt="" width={18} height={18} />}
          {t(type.value)}
        </Chip>
      ))}
    </div>
  );
}
