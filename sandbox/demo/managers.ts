/** The lenders' people who look after applications. */
export const rms = ['Ritesh Kulkarni', 'Shweta Nair', 'Amol Deshpande'].map((rm_name, at) => ({
  id: at + 1,
  emp_id: `E${4410 + at}`,
  rm_name,
  firstName: rm_name,
  code: `BR${120 + at}`,
  branch_code: `BR${120 + at}`,
  mobile: String(9822500123 + at),
  mobileNo: String(9822500123 + at),
  branch: ['Pune Camp', 'Baner', 'Shivajinagar'][at] ?? '',
  email_id: `${rm_name.toLowerCase().replace(' ', '.')}@lender.example`,
}));
