/**
 * The payment gateway's checkout, played by the user: a script for the app's page. Every signature is the order's own, so that
 * the CRM can tell it from a made-up one.
 */
export const signatureOf = (order: unknown) => `signed-${order}`;

export const checkoutScript = `
window.Razorpay = class {
  constructor(options) { this.options = options; }
  on(event, hear) { this[event] = hear; }
  open() {
    const { amount, order_id, prefill, handler } = this.options;
    const dialog = document.createElement('dialog');
    dialog.setAttribute('aria-label', 'Checkout');
    dialog.append('₹ ' + amount + ' from ' + prefill.name);
    dialog.style.cssText = 'display:grid;gap:12px;width:280px;padding:24px;border:0;border-radius:12px';
    const payment = { razorpay_payment_id: 'pay_' + order_id, razorpay_order_id: order_id, razorpay_signature: '${signatureOf('')}' + order_id };
    const lose = () => fetch('/sandbox/replies', {
      method: 'POST',
      body: JSON.stringify({ backend: 'crm', method: 'POST', path: 'lead/verify_payment_signature', drop: true }),
    });
    const ways = {
      Pay: () => handler(payment),
      'Pay, and lose the reply': () => lose().then(() => handler(payment)),
      'Let the bank refuse': () => this['payment.failed']?.({ error: { code: 'BAD_REQUEST_ERROR' } }),
      Close: () => {},
    };
    for (const [name, act] of Object.entries(ways)) {
      const button = document.createElement('button');
      button.textContent = name;
      button.style.cssText = 'min-height:44px';
      button.onclick = () => { dialog.close(); dialog.remove(); act(); };
      dialog.append(button);
    }
    document.body.append(dialog);
    dialog.showModal();
  }
};
`;
