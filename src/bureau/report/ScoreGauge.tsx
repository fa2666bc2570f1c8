import { useT } from '../../core/text/text';
import './ScoreGauge.css';

const circumference = 2 * Math.PI * 50;
const best = 900;

interface ScoreGaugeProps {
  score: number;
  /** The colour of the filled part of the arc; without one nothing is filled. */
  colour?: string;
}

/** The arc fills from its left end, which is 0: a score of 300 has a third of it. */
export function ScoreGauge({ score, colour }: ScoreGaugeProps) {
  const t = useT();
  const arc = { d: 'M0 50a50 50 0 01100 0', fill: 'none', strokeWidth: 14 };
  return (
    <>
      <div className="score-gauge">
        <svg viewBox="0 -15 100 60" width="300" height="110" aria-hidden="true">
          <path {...arc} stroke="#f3f3f3" />
          {colour && (
            <path
              {...arc}
              className="score-arc"
              stroke={colour}
              strokeDasharray={circumference}
              strokeDashoffset={circumference * (1 - score / best / 2)}
            />
          )}
        </svg>
        <span className="muted">{t('Your Score')}</span>
      </div>
      <div className="score-scale muted">
        <span>300</span>
        <b>{score}</b>
        <span>900</span>
      </div>
    </>
  );
}
