import { useT } from '../../core/text/text';

/** To a page that is not the app's own: it opens beside it. */
export const OutsideLink = ({ href, title }: { href: string; title: string }) => (
  <a href={href} target="_blank" rel="noopener">
    {useT()(title)}
  </a>
);
