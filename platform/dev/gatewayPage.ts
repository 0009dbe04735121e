// Stands in for the three gateways' own pages. Like theirs it lies outside the app, so it is plain DOM.
import { addModal } from '../kits/backButton/listeners';

type Gateway = 'Razorpay' | 'Cashfree' | 'Juspay';

type End =
  | { outcome: 'paid' | 'pending_vbv'; receipt: { payment_id: string; signature: string } }
  | { outcome: 'dismissed' | 'failed' };

const CHOICES = {
  paid: 'Pay',
  pending_vbv: 'Pay, and wait for the bank',
  failed: 'Let the payment fail',
  dismissed: 'Close without paying',
};

const COLORS = { Razorpay: '#2563EB', Cashfree: '#047857', Juspay: '#4338CA' };

const open = new Map<() => void, Gateway>();

async function askBackEnd(orderId: string, step = '', method = 'GET') {
  const path = `/outside/gateway/${encodeURIComponent(orderId)}/${step}`;
  const answer = await fetch(new URL(path, process.env.EXPO_PUBLIC_API_URL ?? location.origin), { method });
  if (!answer.ok) throw new Error(`The gateway's back end answered ${answer.status}`);
  return answer.json();
}

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, style: string, text = '') {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.textContent = text;
  return made;
}

function draw(gateway: Gateway, orderId: string, choose: (outcome: End['outcome']) => void) {
  const color = COLORS[gateway];
  const price = element('div', 'font-size:40px;font-weight:700;min-height:48px');
  askBackEnd(orderId).then(
    ({ amount, currency }) =>
      (price.textContent = amount.toLocaleString('en', { style: 'currency', currency })),
    () => (price.textContent = 'Unknown order'),
  );
  const head = element('div', `display:grid;gap:8px;padding:48px 24px 24px;color:#FFF;background:${color}`);
  head.append(element('h1', 'margin:0;font-size:20px', gateway), price, element('div', '', orderId));

  const choices = element('fieldset', 'display:grid;gap:12px;margin:auto 0 0;padding:24px;border:0');
  for (const outcome of Object.keys(CHOICES) as End['outcome'][]) {
    if (outcome === 'pending_vbv' && gateway !== 'Juspay') continue;
    const fill = outcome === 'paid' ? `color:#FFF;background:${color}` : `color:${color};background:#FFF`;
    const look = `height:48px;border:1px solid ${color};border-radius:8px;font:600 15px system-ui;cursor:pointer`;
    const button = element('button', `${look};${fill}`, CHOICES[outcome]);
    button.onclick = () => {
      choices.disabled = true;
      choose(outcome);
    };
    choices.append(button);
  }

  const page = element(
    'div',
    'position:fixed;inset:0;z-index:30000;display:flex;flex-direction:column;background:#F8FAFC;font:14px system-ui',
  );
  page.role = 'dialog';
  page.ariaLabel = `${gateway} payment`;
  const note = 'No money moves here. Choose how this payment ends.';
  page.append(head, element('p', 'margin:24px;color:#475569', note), choices);
  return document.body.appendChild(page);
}

export const gatewayPage = {
  show: (gateway: Gateway, orderId: string) =>
    new Promise<End>((resolve) => {
      let isCharging = false;
      const dismiss = () => {
        if (!isCharging) end({ outcome: 'dismissed' });
      };
      const page = draw(gateway, orderId, (outcome) => {
        if (outcome === 'dismissed' || outcome === 'failed') return end({ outcome });
        isCharging = true;
        askBackEnd(orderId, 'charge/', 'POST').then(
          (receipt) => end({ outcome, receipt }),
          () => end({ outcome: 'failed' }),
        );
      });
      // Juspay's page lies inside the app's window, and gets the back key only if the app hands it on.
      const releaseBackKey = gateway === 'Juspay' ? undefined : addModal(dismiss);
      open.set(dismiss, gateway);

      function end(how: End) {
        open.delete(dismiss);
        releaseBackKey?.();
        page.remove();
        resolve(how);
      }
    }),

  /** Whether that gateway's page was up. */
  dismiss(gateway: Gateway): boolean {
    const [dismiss] = [...open].find(([, shown]) => shown === gateway) ?? [];
    dismiss?.();
    return dismiss !== undefined;
  },
};
