import type { ReactNode } from 'react';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { Awaited } from '../../ui/screens/Awaited';
import type { Answer } from '../../ui/screens/useReply';
import { useProducts } from './useProducts';

interface PayoutPageProps<Reply, Entry> {
  header: ReactNode;
  answer: Answer<Reply>;
  /** Where the reply has the payout's entries, by product. */
  read: (reply: Reply) => Record<string, Entry> | undefined;
  /** Shows once there is something to decide on. */
  footer?: (entry: Entry) => ReactNode;
  /** The product that shows at first. */
  product?: string;
  onTab?: (product: string) => void;
  children: (entry: Entry) => ReactNode;
}

/** What a partner earns, product by product. */
export function PayoutPage<Reply, Entry>(props: PayoutPageProps<Reply, Entry>) {
  const { header, answer, read, footer, product, onTab, children } = props;
  const { reply, load } = answer;
  const change = (next: string) => {
    onTab?.(next);
    load();
  };
  const { entry, tabs } = useProducts(reply && read(reply), change, product);
  return (
    <Page className="ground" header={header} footer={entry !== undefined && footer?.(entry)}>
      <div className="stack narrow">
        <Awaited answer={answer}>
          {() => (
            <>
              {tabs}
              {entry === undefined ? <NoDataFound /> : children(entry)}
            </>
          )}
        </Awaited>
      </div>
    </Page>
  );
}
