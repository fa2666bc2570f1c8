/*
 * Shows the support desk's form, whose address comes from the settings, in a framed page that
 * leads back to the contact page.
 */
import { go } from '../core/address';
import { paths } from '../core/paths';
import { settings } from '../core/settings';
import { FramePage } from '../ui/parts/FramePage';

export default function WriteToUsScreen() {
  return (
    <FramePage
      name="Write to us"
      back={() => go(paths.contactUs)}
      title="raise-a-complaint"
      src={settings.SUPPORT_DESK_FORM_URL}
      height={570}
    />
  );
}
