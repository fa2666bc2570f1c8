/** What opens the lender's own pages for an application. */
export const piramalHandOver = (host = '', leadId: string) => ({
  token: 'partner-token',
  auth_token: 'Bearer lender-token',
  leadId,
  client_id: 'partner',
  base_url: `http://${host}/sandbox/pages/piramal-journey`,
  redirect_url: `http://${host}/lender-specific-info?application=`,
});
