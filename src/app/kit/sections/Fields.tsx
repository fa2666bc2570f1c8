/*
 * Shows the form fields in their various states: empty, filled, disabled, with an error, with a
 * prefix or suffix. Fields with state here are controlled: the value goes down as a prop and comes
 * back through the setter. The others, such as the date and the interest rate, get no value from
 * this component. Nothing is submitted from here.
 */
import { useState } from 'react';
import { formatNumber } from '../../../core/text/numbers';
import { CheckboxField } from '../../../ui/kit/fields/CheckboxField';
import { RadioGroup } from '../../../ui/kit/fields/RadioOption';
import { Slider } from '../../../ui/kit/fields/Slider';
import { Switch } from '../../../ui/kit/fields/Switch';
import { TextArea } from '../../../ui/kit/fields/TextArea';
import { TextField } from '../../../ui/kit/fields/TextField';
import { Divider } from '../../../ui/kit/page/Divider';

/**
 * The value is the label in small letters, 'Female' giving 'female', and the initial `gender`
 * below has to match one of these values.
 */
const genders = ['Male', 'Female', 'Transgender'].map(label => ({ value: label.toLowerCase(), label }));

export default function Fields() {
  // The error shows for one to nine characters: '98' has two and brings it up, ten clear it, and
  // an empty field stays without one.
  const [mobile, setMobile] = useState('');
  // Kept as bare digits; `formatNumber` is applied only on the way to the field. An empty amount
  // skips it, so that a cleared field stays empty.
  const [amount, setAmount] = useState('500000');
  // Seven of the ten characters that the field allows. Its error text is fixed and stays whatever
  // is typed, which shows how a long message wraps under a field.
  const [pan, setPan] = useState('ABCDE12');
  const [gender, setGender] = useState('female');
  // Shared by the terms checkbox and the Alerts switch, so turning either one turns the other, and
  // the checkbox's error goes away with it.
  const [agreed, setAgreed] = useState(false);
  // Starts at the slider's maximum, which is no whole number of steps from the minimum: 50000 plus
  // 89 steps of 1000 is 139000, and 25 remain.
  const [wanted, setWanted] = useState(139025);
  return (
    <form className="stack">
      <TextField
        label="Mobile No. *"
        inputMode="numeric"
        value={mobile}
        errors={mobile && mobile.length < 10 ? 'Mobile No. Should Be 10 Digits.' : ''}
        habits={['mobile']}
        onText={setMobile}
      />
      <TextField
        label="Loan Amount *"
        inputMode="numeric"
        boxesNeedRoom
        prefixText="Upto"
        suffixText="₹"
        value={amount && formatNumber(amount)}
        habits={['whole']}
        onText={setAmount}
      />
      <TextField placeholder="Date of Birth (as per PAN)*" type="date" max="2008-01-01" />
      <TextField label="First Name (as per Aadhaar) *" defaultValue="Meenakshi" disabled />
      <TextField
        label="PAN *"
        value={pan}
        habits={['capitals', 'lettersAndDigits']}
        maxLength={10}
        onText={setPan}
        errors="PAN no. should be in alphanumeric format 'ABCDE1234A' only, as it stands on the card"
      />
      <TextField label="Interest Rate" suffixText="%" inputMode="decimal" />
      <RadioGroup title="Gender" data={genders} value={gender} onSelectionChange={setGender} />
      <TextArea label="Add Comment *" />
      <Divider />
      <CheckboxField
        name="acceptTerms"
        band
        isChecked={agreed}
        errorText={agreed ? '' : 'Please accept the terms'}
        onChange={event => setAgreed(event.target.checked)}
      >
        I agree to the <a href="/terms-conditions">terms</a>
      </CheckboxField>
      <CheckboxField indeterminate onChange={() => {}}>
        All lenders
      </CheckboxField>
      <CheckboxField isChecked disabled onChange={() => {}}>
        Verified
      </CheckboxField>
      <Slider label="Offer" value={wanted} min={50000} max={139025} step={1000} onChange={setWanted} />
      <Switch label="Alerts" hint="Keep them turned on" checked={agreed} onChange={setAgreed} />
    </form>
  );
}
