/*
 * Lists the insurers offered for the application in hand and lets the user search and tick them.
 * The list comes from the server and is shown straight from the reply until a search or a tick
 * puts a changed copy into state, which then takes its place. Proceeding hands the list to the
 * next screen through the navigation state; nothing is saved on the server here.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import { getInsurers } from '../../core/requests/modules/insurers';
import { useT } from '../../core/text/text';
import { useRecord } from '../../modules/record';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { CountFoot } from '../../ui/kit/page/CountFoot';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { ChoicesWaiting, LenderChoice, LenderChoices } from '../../ui/parts/LenderChoice';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { applicationInHand } from '../applicationInHand';
import { useStretch } from '../useStretch';
import { channelOf, find, type Insurer, toggle } from './insurers';

/** Which insurers get the application. */
export default function InsurerSelectionScreen() {
  const t = useT();
  // The record in hand names the application, both for the request and for the next screen.
  const { applicationId } = useRecord(applicationInHand).applicationMaster;
  useStretch('insurers');
  const answer = useReply(getInsurers, { data: { applicationId }, loader: false, once: true });
  // What is left of the list, with its ticks; nothing as long as it is as it came.
  const [changed, setChanged] = useState<readonly Insurer[]>();
  // Clearing the search sets the copy back to undefined, and the list is read from the reply
  // again. Rows without an id are dropped, because the id is the key of each choice and later
  // names the insurer in his policy.
  const insurers = changed ?? rowsIn<Insurer>(answer.reply?.data).filter(({ id }) => id !== undefined);

  // Ticked and unticked insurers go along alike, and the next screen picks out the ticked ones.
  // The application's id goes with them, so that screen can tell whether the choice belongs to the
  // application it has in hand.
  const proceed = () => go(paths.selectedInsurers, { state: { applicationId, selectedLendersdata: insurers } });

  return (
    <Page
      className="ground"
      header={<PageHeader name="All Insurers" endItem={<Icon name="assign" />} />}
      footer={
        insurers.length > 0 && (
          <CountFoot count={insurers.filter(({ checked }) => checked).length} label="Selected" onClick={proceed} />
        )
      }
    >
      <div className="stack">
        <p>{t('Choose from the insurers given below')}</p>
        <SearchBar
          placeholder="Search by Insurers"
          onChange={text => setChanged(text ? find(insurers, text) : undefined)}
        />
        <Awaited answer={answer} waiting={<ChoicesWaiting />}>
          {() =>
            insurers.length ? (
              <LenderChoices subject={insurers}>
                {insurers.map(insurer => (
                  <LenderChoice
                    key={insurer.id}
                    name={insurer.name}
                    status={channelOf(insurer)}
                    recommended={insurer.recommended}
                    chosen={Boolean(insurer.checked)}
                    toggle={() => setChanged(toggle(insurers, insurer))}
                  />
                ))}
              </LenderChoices>
            ) : (
              <NoDataFound />
            )
          }
        </Awaited>
      </div>
    </Page>
  );
}
