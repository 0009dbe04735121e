import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { PaymentStatus } from '@/constants/enums';
import { announceRecharge } from '../calls/runningBookings';
import { answer, createRoutes, readBody, refuse, signedIn } from '../http/context';
import { createId, credit, GATEWAY_CODES, type Order } from '../world/payments';
import { findPurchase } from '../world/purchases';
import type { World } from '../world/types';

const findOrder = (world: World, id: unknown) =>
  world.payments.orders.find((order) => order.id === id) ?? refuse(404, 'There is no such order');

function gatewayData({ id, gateway, amount }: Order) {
  if (gateway === 'cashfree') return { amount, metadata: { payment_session_id: `session_${id}` } };
  // Razorpay counts in paise.
  if (gateway === 'razorpay')
    return { amount: amount * 100, metadata: { razorpay: { api_key_id: 'rzp_local' } } };
  const payload = { action: 'paymentPage', orderId: id, amount: amount.toFixed(2) };
  return {
    amount,
    juspay_payload: { sdk_payload: { service: 'in.juspay.hyperpay', requestId: id, payload } },
  };
}

export const payments = createRoutes()
  .post('/payments/orders/order/', signedIn, async (c) => {
    const { recharge_package_id, offer_id, source, payment_gateways } = await readBody(c);
    const { gateway, retry_config, refusal, orders } = c.var.world.payments;
    if (refusal) {
      const { status, ...body } = refusal;
      return c.json(body, status as ContentfulStatusCode);
    }
    const payment_gateway = GATEWAY_CODES[gateway];
    if (!Array.isArray(payment_gateways) || !payment_gateways.includes(payment_gateway)) {
      refuse(400, 'This app has none of our gateways');
    }
    const purchase = findPurchase(recharge_package_id, offer_id);
    if (!purchase) return c.json({ message: 'This offer is no longer available', refresh_offers: true }, 202);

    const id = createId('order');
    const order: Order = {
      ...purchase,
      id,
      source,
      gateway,
      personId: c.var.me.id,
      created_on: new Date().toISOString(),
      receipt: null,
      credited: null,
    };
    orders.push(order);
    const { currency } = order;
    return answer(c, {
      payment_gateway,
      generated_order_id: id,
      currency,
      retry_config,
      ...gatewayData(order),
    });
  })

  .post('/payments/orders/validate/', signedIn, async (c) => {
    const { generated_order_id, payment_gateway, razorpay_signature, booking_id } = await readBody(c);
    const { world, me } = c.var;
    const order = findOrder(world, generated_order_id);
    if (order.personId !== me.id) refuse(403, 'This belongs to somebody else');
    if (payment_gateway !== GATEWAY_CODES[order.gateway]) refuse(400, 'The order has another gateway');
    if (order.gateway === 'razorpay' && order.receipt && order.receipt.signature !== razorpay_signature) {
      refuse(400, 'The signature is wrong');
    }

    const about = { order_id: order.id, payment_gateway };
    const scripted = order.credited ? undefined : world.payments.script.shift();
    if (scripted && scripted !== 'pending') {
      order.receipt = null; // the money goes back, and the order can be paid anew
      if (scripted === 'refused') refuse(400, 'The payment could not be verified');
      const status = scripted === 'failed' ? PaymentStatus.FAILED : PaymentStatus.EXPIRED;
      return answer(c, { ...about, status, description: `The payment has ${scripted}` });
    }
    if (scripted || !order.receipt) return answer(c, { ...about, status: PaymentStatus.PENDING });

    if (!order.credited) announceRecharge(c.var, order, booking_id);
    return answer(c, {
      ...about,
      ...credit(order, me.wallet),
      status: PaymentStatus.PAID,
      amount_spent: order.amount,
      currency: order.currency,
      coins_credited: order.coins,
      show_app_rating_modal: world.payments.show_app_rating_modal,
      analytics: { event_name: 'payment_success', properties: { ...about, coins: order.coins } },
    });
  })

  // The gateways' own servers, for the page that stands in for theirs (platform/dev/gatewayPage.ts).
  .get('/outside/gateway/:order/', (c) => {
    const { amount, currency } = findOrder(c.var.world, c.req.param('order'));
    return answer(c, { amount, currency });
  })
  .post('/outside/gateway/:order/charge/', (c) => {
    const order = findOrder(c.var.world, c.req.param('order'));
    if (order.receipt) refuse(409, 'This order has been paid already');
    order.receipt = { payment_id: createId('pay'), signature: createId('signature') };
    return answer(c, order.receipt);
  });
