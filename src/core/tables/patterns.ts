/** What typed text must look like. Each holds for the whole value; letters are a to z in either case unless said. */
export const Regex = {
  INDIAN_MOBILE_NUMBERS: /^[6-9]\d{9}$/,
  PAN: /^[a-z]{5}\d{4}[a-z]$/i,
  IFSC: /^[a-z]{4}[a-z\d]{7}$/i,
  AADHAAR: /^[2-9]\d{11}$/,
  /** Capitals only. */
  GST: /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[A-Z\d]$/,
  PINCODE: /^\d{6}$/,
  EMAIL: /^[\w.-]+@([\w-]+\.)+[a-z]{2,63}$/i,
  ACCOUNTNO: /^[a-z\d]+$/i,

  ALLOWONLYCHAR: /^[a-z]+$/i,
  /** One name as people write it: "D'Cruz", "Rao-Patil", "K.". Phones type a curved apostrophe. */
  NAME: /^[a-z][a-z.'’-]*$/i,
  /** A name of more than one word: "De Souza". */
  FAMILY_NAME: /^[a-z][a-z .'’-]*$/i,
  /** The name on a PAN card. */
  PANVAL: /^[a-z\s]+$/i,
  FULLNAME: /^[a-z ]*$/i,
  FULLNAME_WITH_DOT: /^[a-z .]*$/i,
  ALLOWCHARANDNUMBER: /^[a-z\d\s*()+[]*$/i,

  ALLOWNUMBERS: /^\d+$/,
  GREATER_THAN_ZERO: /^[1-9]\d*$/,
  ROI_IRR: /^\d{0,2}(\.\d{1,2})?$/,
  STABILITY: /^\d{1,3}$/,
  YEAR: /^\d{4}$/,
};
