/*
 * Draws a customer's credit report: the score with its gauge, and below it the factors, each of
 * which opens a page of its own. The panel holds no state: the chosen bureau and its report come
 * in through reports, and the user's choices go back through choose and load. While there is no
 * report, a notice takes the place of both parts.
 */
import type { CSSProperties } from 'react';
import { go } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import type { BureauReport, ReportFactor } from '../../core/records/bureau';
import type { Id } from '../../core/records/common';
import { type BureauName, scoreBand } from '../../core/tables/bureau';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon } from '../../ui/kit/pictures/Icon';
import { PoweredByCibil } from '../../ui/parts/leads/PoweredByCibil';
import { Impact } from './Impact';
import type { OpenedFactor } from './ReportFactorDetailScreen';
import { ScoreGauge } from './ScoreGauge';
import type { BureauReports, FetchedReport } from './useBureauReports';
import './BureauReportPanel.css';

interface BureauReportPanelProps {
  reports: BureauReports;
  /** The lead whose report it is. */
  leadId?: Id;
  /** The height on wide screens, where the report scrolls by itself. */
  height?: string;
}

/** A customer's credit report, with a tab for each bureau that has one. */
export function BureauReportPanel({ reports, leadId, height = '64vh' }: BureauReportPanelProps) {
  const { bureau, bureaus, choose, load, shown } = reports;
  const { report } = shown;
  const openFactor = ({ name, header }: ReportFactor) => {
    // The factor's value and label stay behind: its page is told only the bureau, the lead, and
    // the factor's name and header.
    const state: OpenedFactor = { bureau, leadId, name, header };
    go(paths.reportFactorDetail, { state });
  };
  // The tabs stand above a missing report too, so that the user can turn to another bureau while
  // one is awaited or has failed. The height reaches the stylesheet as a custom property, which
  // CSSProperties doesn't know: hence the cast.
  return (
    <div className="stack">
      <Segments segments={bureaus.map(name => ({ name, title: name }))} chosen={bureau} onChange={choose} />
      {!report ? (
        <NoReport {...shown} load={load} />
      ) : (
        <div className="bureau-panel" style={{ '--panel': height } as CSSProperties}>
          <Score report={report} bureau={bureau} load={load} />
          <Factors factors={rowsIn(report.source)} open={openFactor} />
        </div>
      )}
    </div>
  );
}

function Score({ report, bureau, load }: { report: BureauReport; bureau: BureauName; load: () => void }) {
  const { score, scoreText, updateText, update, control_number } = report;
  // A text that belongs to no band still shows, in a muted pill, and the gauge gets no colour.
  const band = scoreBand(scoreText);
  // The score may be text: '742.6' gives 742, and what is no number gives NaN and so 0. The update
  // button needs a real true; the text 'true' won't bring it up. The control number is shown for
  // CIBIL alone.
  return (
    <section className="card score">
      <ScoreGauge score={Math.trunc(Number(score)) || 0} colour={band?.colour} />
      <StatusPill tone={band?.tone ?? 'muted'}>{textOf(scoreText)}</StatusPill>
      <p className="muted">{textOf(updateText)}</p>
      {update === true && <CooldownButton fill="clear" title="Update available" onClick={load} />}
      {bureau === 'CIBIL' && (
        <div className="control-number">
          <p>
            <span className="muted small">Control Number</span>
            <br />
            <b>{textOf(control_number)}</b>
          </p>
          <PoweredByCibil />
        </div>
      )}
    </section>
  );
}

function Factors({ factors, open }: { factors: readonly ReportFactor[]; open: (factor: ReportFactor) => void }) {
  const t = useT();
  // With no factors the heading stands alone, without an empty card. Names serve as React keys, so
  // they must differ within one report.
  return (
    <section className="factors">
      <h3>{t('Overview')}</h3>
      {factors.length > 0 && (
        <ul className="card rows">
          {factors.map(factor => (
            <li key={textOf(factor.name)}>
              <button type="button" className="plain factor" onClick={() => open(factor)}>
                <b className="row">
                  {t(factor.name)} <Icon name="next" size={16} />
                </b>
                <b>{textOf(factor.value)}</b>
                <span className="muted small">{t(factor.label)}</span>
                <Impact {...factor} />
              </button>
            </li>
          ))}
        </ul>
      )}
    </section>
  );
}

/** Stands there until the report comes, or in its place. */
function NoReport({ waiting, error, mayRetry, load }: FetchedReport & { load: () => void }) {
  const t = useT();
  // Asked first, so that an error left over from an earlier attempt isn't shown while the next one
  // runs.
  if (waiting)
    return (
      <p className="no-report muted" role="status">
        {t('Your report is generating...')}
      </p>
    );
  // The message and the button depend on different values: an error may come without a retry, and
  // without an error text the icon still tells that something went wrong.
  return (
    <div className="no-report" role="alert">
      <Icon name="alert" size={46} />
      {error && <p>{t(error)}</p>}
      {mayRetry && <CooldownButton expand="block" fill="outline" title="Retry" onClick={load} />}
    </div>
  );
}
