import { discountPackage } from '@/backend/world/shop';
import { expect, test } from './support/test';

const ADDED = '50 coins successfully added to your wallet!';
const LOTTIE = 'LottieAnimationView';

for (const [end, event] of [
  ['topAnimationFinish', { isCancelled: false }],
  ['topAnimationFailure', { error: 'Unable to parse' }],
] as const) {
  test(`the paid animation outlives a cancellation, and goes at ${end}`, async ({ phone }) => {
    phone.open({ as: 'customer' });
    await phone.find('Wallet: 240 coins');
    phone.navigate('WalletScreen', { orderStatus: 1, coinsCredited: 50 });
    await phone.find(ADDED);
    const oneShots = () => phone.views(LOTTIE).filter(({ props }) => !props.loop);
    const animation = oneShots()[0]!;

    phone.send(animation, 'topAnimationFinish', { isCancelled: true });
    await phone.press('100 coins, ₹99');
    await phone.find('Add 100 coins');
    expect(oneShots()).toHaveLength(1);

    phone.send(animation, end, event);
    await expect.poll(oneShots).toHaveLength(0);
  });
}

for (const [animation, played] of [
  ['https://images.example.com/gift.json', true],
  ['https://images.example.com.stranger.example/gift.json', false],
  ['file:///data/gift.json', false],
] as const) {
  test(`an offer’s animation at ${animation} is ${played ? 'rewound' : 'refused'}`, async ({
    phone,
    backend,
  }) => {
    const item = discountPackage();
    item.offer.banner.animation = animation;
    const body = { balance: 240, bottom_sheet_configuration: { package: item } };
    backend.fail('GET /wallets/wallet/v3/*', { status: 200, body, times: 'always' });
    phone.open({ as: 'customer' });
    await phone.find('Wallet: 240 coins');
    phone.navigate('DiscountOfferScreen');
    await phone.find('Add 120 Coins');

    await expect
      .poll(() => phone.views(LOTTIE).flatMap(({ props }) => (props.sourceURL ? [props] : [])))
      .toMatchObject(played ? [{ sourceURL: animation, autoPlay: false, progress: 0 }] : []);
  });
}
