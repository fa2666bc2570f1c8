import { useT } from '../../core/text/text';

/** A link to a page that is not the app's own: it opens beside the app. */
export const OutsideLink = ({ href, title }: { href: string; title: string }) => (
  <a href={href} target="_blank" rel="noopener">
    {useT()(title)}
  </a>
);
