/*
 * Answers the lender's token and employer requests, which both carry their input in the tail of
 * the path.
 */
import { getPiramalToken, searchPiramalEmployers } from '../../../src/core/requests/lenders/piramal';
import { ok, on } from '../../backend';
import { piramalHandOver } from '../../demo/piramal';
import { companiesLike } from '../lookups';

export const answers = [
  on(getPiramalToken, ({ headers, tail }) =>
    ok({ code: 'SUCCESS', ...piramalHandOver(headers.host, tail.replace('/', '')) }),
  ),
  on(searchPiramalEmployers, ({ tail }) => {
    // A tail like "/tata" splits into "" and "tata"; the empty first part is skipped, and a
    // missing text searches for "".
    const [, text = ''] = tail.split('/');
    const found = companiesLike(new URLSearchParams({ searchItem: decodeURIComponent(text) }));
    return ok({ employer_list: found.map(({ name }, at) => ({ id: 800 + at, companyName: name })) });
  }),
];
