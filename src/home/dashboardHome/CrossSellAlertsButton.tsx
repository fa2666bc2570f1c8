/*
 * An outlined, block-wide button that leads to the counts of cross-sell alerts by category.
 */
import { paths } from '../../core/paths';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';

export const CrossSellAlertsButton = () => (
  <CooldownButton
    noTimer
    fill="outline"
    expand="block"
    title="Cross-sell Alerts"
    routerLink={paths.crossSellInsights}
  />
);
