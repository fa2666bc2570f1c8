import { type ReactNode, useId, useState } from 'react';
import { useT } from '../core/text/text';
import { RadioOption } from '../ui/kit/fields/RadioOption';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { StageLine } from '../ui/parts/leads/CurrentStage';
import { useHere } from '../ui/screens/ScreenStack';

export interface NextStage {
  /** The stage's `statusId`. */
  value: number;
  name: string;
}

interface StageUpdateProps {
  /** The label of the current stage. */
  stage?: string;
  /** The next stages in their order. A server may offer one of them twice. */
  stages: readonly NextStage[];
  /** More stages are on their way. */
  waiting?: boolean;
  /** The form that the chosen stage asks for. It may keep what was typed for another one: a `key` begins it anew. */
  children: (status: number) => ReactNode;
}

/** Where an application stands, where it can go from there, and what that takes. Each visit chooses anew. */
export const StageUpdate = (props: StageUpdateProps) => <Stages key={useHere().place.position} {...props} />;

function Stages({ stage, stages, waiting, children }: StageUpdateProps) {
  const t = useT();
  const name = useId();
  const [chosen, choose] = useState<{ at: number; value: number }>();
  // After a reload another stage may stand in its place.
  const status = chosen && stages[chosen.at]?.value === chosen.value ? chosen.value : undefined;
  return (
    <Page header={<PageHeader name="Update Stage" close />}>
      <div className="stack narrow">
        <StageLine stage={stage} />
        <div role="radiogroup" aria-label={t('Update Stage')} aria-busy={waiting}>
          <h3>{t('Update Stage')}</h3>
          {stages.map(({ name: label, value }, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: see above
            <div key={at}>
              <RadioOption
                name={name}
                label={label}
                checked={status !== undefined && chosen?.at === at}
                onSelect={() => choose({ at, value })}
              />
            </div>
          ))}
          {waiting && '...'}
        </div>
        {status !== undefined && children(status)}
      </div>
    </Page>
  );
}
