import { textOf, toLower } from '../text/words';

/** Whose report a user or a lead gets. Servers write it in any case. */
export const ScoreType = { CBIL: 'Cibil', EQUIFAX: 'Equifax', BOTH: 'Both' } as const;

export const scoreTypeIn = (text: unknown) => Object.values(ScoreType).find(type => toLower(type) === toLower(text));

export type BureauName = 'Equifax' | 'CIBIL';

/** The reports to show for a score type, in their order. */
export function bureausOf(scoreType?: string): BureauName[] {
  const type = scoreTypeIn(scoreType);
  if (type === ScoreType.EQUIFAX) return ['Equifax'];
  return type === ScoreType.CBIL ? ['CIBIL'] : ['Equifax', 'CIBIL'];
}

interface ScoreBand {
  /** The colour of the gauge. */
  colour: string;
  tone: 'danger' | 'warning' | 'success';
}

const bands: Record<string, ScoreBand | undefined> = {
  excellent: { colour: '#548235', tone: 'success' },
  good: { colour: '#70AD47', tone: 'success' },
  average: { colour: '#FFC000', tone: 'warning' },
  poor: { colour: '#FF0000', tone: 'danger' },
};

/** How a report's score band looks; "nh", no history, has no look of its own. */
export const scoreBand = (scoreText?: string) => bands[textOf(scoreText).toLowerCase()];

/** 2: within one state, GST is split between the centre and that state. 1: across states, or where one is unknown. */
export const gstType = (sourceState?: string, destinationState?: string) =>
  sourceState && sourceState === destinationState ? 2 : 1;
