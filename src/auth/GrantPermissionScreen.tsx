/*
 * Names three permissions, each heading translated and keyed by its untranslated name, above a
 * footer button that links to the root address; the page keeps no state and takes nothing from the
 * store itself.
 */
import { useT } from '../core/text/text';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';

export default function GrantPermissionScreen() {
  const t = useT();
  return (
    <Page header={<PageHeader />} footer={<CooldownButton expand="block" title="Grant Permission" routerLink="/" />}>
      <div className="stack">
        <h2>
          {t('We take the following')}
          <br />
          {t('Permissions')}
        </h2>
        {['Location', 'Call', 'SMS'].map(name => (
          <h2 key={name}>{t(name)}</h2>
        ))}
      </div>
    </Page>
  );
}
