/*
 * Fills in the steps of registering, and pairs what is typed with what should be sent.
 */
import { button, expect, field, type Page } from '../app';

export async function fill(page: Page, values: Record<string, string>) {
  for (const [label, value] of Object.entries(values)) await field(page, label).fill(value);
}

export async function verifyEmail(page: Page) {
  await button(page, 'Verify your email address').click();
  await expect(field(page, 'OTP 1')).toBeFocused();
  // Typed without a target, so the first box must have the focus by now.
  await page.keyboard.type('1234');
  await button(page, 'Verify').click();
  await expect(page.getByText('Email Verified Successfully.').filter({ visible: true })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

export const person = {
  'First Name (as per Aadhaar) *': 'deepak7',
  'Last Name (as per Aadhaar) *': 'VERMA',
  'Name (as per PAN) *': 'deepak  kumar verma',
  'Date Of Birth*': '1990-05-17',
  'Email *': 'deepak@example.in',
  'Pin Code *': '411001',
};

/**
 * The names are tidied: deepak7 loses its digit, VERMA its capitals, and the double space becomes
 * one. City and state aren't typed, so they have to follow from the pin code.
 */
export const asSent = {
  first_name: 'Deepak',
  last_name: 'Verma',
  name_per_pan: 'Deepak kumar verma',
  dob: '1990-05-17',
  email: 'deepak@example.in',
  pincode: '411001',
  city: 'Pune',
  state: 'Maharashtra',
  acceptTerms: true,
};

export async function choosePan(page: Page, pan: string, ...types: string[]) {
  for (const type of types) await button(page, type).click();
  await field(page, 'Enter PAN *').fill(pan);
  await button(page, 'Continue').click();
}
