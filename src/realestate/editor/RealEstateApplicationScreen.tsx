/*
 * Shows the editor of the lead in hand as tabs, with the open tab held in the address. The record
 * in applicationInHand is turned into sections by leadSections, and the address picks one of them
 * by name. Choosing a tab only replaces the address, and the next render follows it. What a
 * section shows beyond its form is added here by section name, so those keys have to match the
 * names in leadSections.
 */
import { useMemo } from 'react';
import { go, whileHere } from '../../core/address';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import { findRealEstatePlaces } from '../../core/requests/modules/lookups';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CopyAddress } from '../../modules/CopyAddress';
import { DoNotRefreshBanner } from '../../modules/DoNotRefreshBanner';
import { PostOffices } from '../../modules/PostOffices';
import { useRecord } from '../../modules/record';
import { SectionTabs } from '../../modules/SectionTabs';
import { saveSection, useSections } from '../../modules/sections';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { address } from '../fields/address';
import { leadsPath } from '../handOver';
import { applicationInHand } from '../inHand';
import { leadSections } from './leadSections';

const tabs = `${paths.realEstateApplication}/tabs/`;
const places = { pincode: <PostOffices row={findRealEstatePlaces} /> };

/**
 * Replaces the address instead of adding one, so a step back leaves the editor and doesn't walk
 * through the tabs seen.
 */
const open = (section: string) => go(tabs + section, { replace: true });

/** The lead in hand, section by section. Each save opens the next one. */
export default function RealEstateApplicationScreen() {
  const lead = useRecord(applicationInHand);
  const { permanent, current } = lead.addressMaster;
  const sections = useSections(
    useMemo(() => leadSections(lead), [lead]),
    applicationInHand.formOf,
  );
  const { path } = useHere().place;
  // An address that names no section shows the basic one; the bare address of the editor ends here
  // too.
  const chosen = sections.find(({ name }) => path === tabs + name)?.name ?? 'basic';
  useEnter(() => {
    // Brings the address in line with the tab shown: a bare address becomes the one of 'basic',
    // while one that names a section is left alone.
    if (path !== tabs + chosen) open(chosen);
  });

  const crossSell = async () => {
    const work = sections.find(({ name }) => name === 'occupation');
    // The occupation form is saved first; without a saved section nothing follows.
    if (!work || !(await whileHere(saveSection(work)))) return;
    // The PAN is read from the record as it is after the save, since `lead` still holds what this
    // render saw. One of spaces only counts as missing.
    if (textOf(applicationInHand.get()?.basicDetails.pan).trim()) return go(paths.realEstateCrossSellRequest);
    showToast({ type: 'error', message: t('Please provide PAN before proceeding ahead') });
  };

  return (
    <SectionTabs
      sections={sections}
      chosen={chosen}
      onChange={open}
      exit={leadsPath}
      own={{
        basic: { intro: <DoNotRefreshBanner /> },
        'address/permaddress': { notes: places },
        'address/curaddress': {
          notes: places,
          intro: <CopyAddress fields={address} permanent={permanent} current={current} />,
        },
        occupation: { next: <CooldownButton title="Generate Cross Sell Requests" onClick={crossSell} /> },
      }}
    />
  );
}
