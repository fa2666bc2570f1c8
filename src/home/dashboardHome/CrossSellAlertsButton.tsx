import { paths } from '../../core/paths';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';

export const CrossSellAlertsButton = () => (
  <CooldownButton noTimer expand="block" title={useT()('Cross-sell Alerts')} routerLink={paths.crossSellInsights} />
);
