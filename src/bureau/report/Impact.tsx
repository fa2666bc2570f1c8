import type { ReportFactor } from '../../core/records/bureau';
import { useT } from '../../core/text/text';

/** How much a factor counts, in the colours that the server chose. */
export const Impact = ({ impacts, bg_color, color }: ReportFactor) => {
  const t = useT();
  return impacts ? (
    <span className="badge" style={{ backgroundColor: bg_color, color }}>
      {t(impacts)}
    </span>
  ) : null;
};
