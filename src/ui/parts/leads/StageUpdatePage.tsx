import { type ReactNode, useId, useState } from 'react';
import { useT } from '../../../core/text/text';
import { RadioOption } from '../../kit/fields/RadioOption';
import { Page } from '../../kit/page/Page';
import { PageHeader } from '../../kit/page/PageHeader';
import { useEnter } from '../../screens/ScreenStack';
import { CurrentStage } from './CurrentStage';

export interface StageOption {
  id: string;
  name: string;
  disabled?: boolean;
}

interface StageUpdatePageProps {
  stage?: string;
  back: () => void;
  /** What can be chosen, by headings; one without options is left out. */
  choices: Record<string, readonly StageOption[]>;
  /** Opens the form that the stage asks for. */
  choose: (id: string) => void;
  children?: ReactNode;
}

/** What comes next for a lead or a partner. Nothing is saved here: each choice leads to a form of its own. */
export function StageUpdatePage({ stage, back, choices, choose, children }: StageUpdatePageProps) {
  const t = useT();
  const name = useId();
  const [chosen, setChosen] = useState<string>();
  useEnter(() => setChosen(undefined));

  const take = (id: string) => {
    setChosen(id);
    choose(id);
  };

  return (
    <Page header={<PageHeader name="Update Stage" back={back} />}>
      <div className="stack narrow">
        <CurrentStage stage={stage} />
        {Object.entries(choices).map(
          ([title, options]) =>
            options.length > 0 && (
              <div key={title} role="radiogroup" aria-label={t(title)}>
                <h3>{t(title)}</h3>
                {options.map(({ id, name: label, disabled }) => (
                  <div key={id}>
                    <RadioOption
                      // Each option is a group of its own: in a common one each arrow key would open a form.
                      name={name + id}
                      label={label}
                      checked={chosen === id}
                      disabled={disabled}
                      onSelect={() => take(id)}
                    />
                  </div>
                ))}
              </div>
            ),
        )}
        {children}
      </div>
    </Page>
  );
}
