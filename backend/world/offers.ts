import { OfferCurrencyType } from '@/constants/enums';
import { OFFER_RENDER_TYPES, type OfferRenderType } from '@/constants/offerLayouts';
import { catalogue } from './shop';
import type { Person, World } from './types';

// The offers of version 2: four deals, each in one record for every place where it shows.

const { MODAL, BOTTOM_SHEET, STICKY_BOTTOM_BANNER, WALLET_BANNER } = OFFER_RENDER_TYPES;

interface Deal {
  title: string;
  subtitle: string;
  picture: string;
  packageId: number;
  /** Without it, the package's own. */
  price?: number;
  bonus?: number;
  /** Without them, no countdown. */
  minutes?: number;
}

const deals = {
  welcome: {
    title: 'Flat 50% off',
    subtitle: 'A little gift for you',
    picture: 'gift',
    packageId: 1,
    price: 49,
    bonus: 20,
    minutes: 30,
  },
  longTalk: {
    title: 'Talk longer',
    subtitle: 'Extra coins on the house',
    picture: 'chest',
    packageId: 2,
    bonus: 60,
    minutes: 120,
  },
  night: {
    title: 'Night saver',
    subtitle: 'For when you can’t sleep',
    picture: 'night',
    packageId: 4,
    price: 399,
    minutes: 480,
  },
  starter: { title: 'Just say hello', subtitle: 'Start small', picture: 'gift', packageId: 3, price: 29 },
} satisfies Record<string, Deal>;

/** Not in the order of their priority: sorting them is the app's work. */
const placements: [id: number, OfferRenderType, priority: number, Deal][] = [
  [11, BOTTOM_SHEET, 3, deals.longTalk],
  [12, BOTTOM_SHEET, 1, deals.starter],
  [21, MODAL, 2, deals.night],
  [22, MODAL, 4, deals.welcome],
  [31, STICKY_BOTTOM_BANNER, 1, deals.starter],
  [32, STICKY_BOTTOM_BANNER, 2, deals.welcome],
  [41, WALLET_BANNER, 2, deals.night],
  [42, WALLET_BANNER, 3, deals.longTalk],
  [43, WALLET_BANNER, 1, deals.starter],
];

const allOffers = () =>
  placements.map(([id, render_type, priority, deal]) => {
    const { coins, amount, currency } = catalogue.find((item) => item.id === deal.packageId)!;
    return {
      id,
      render_type,
      priority,
      title: deal.title,
      subtitle: deal.subtitle,
      image: `/pictures/offer/${deal.picture}.svg`,
      animation: render_type === MODAL ? '/pictures/offer/sparkles.json' : null,
      original_coins: coins,
      additional_coins: deal.bonus ?? 0,
      original_amount: amount,
      final_amount: deal.price ?? amount,
      currency_type: deal.price ? OfferCurrencyType.AMOUNT : OfferCurrencyType.MINUTES,
      package: { id: deal.packageId, currency },
      cta: { title: 'Add coins' },
      timer: { enabled: deal.minutes !== undefined },
      valid_for: deal.minutes ? deal.minutes * 60 : null,
      cohorts: [deal.picture],
      user_cohorts: ['local'],
    };
  });

export const offersOnPackage = (packageId: number) =>
  allOffers().filter((offer) => offer.package.id === packageId);

/** A deal comes again when its time is over, but not before: its countdown goes on wherever it is next seen. */
function endOfRound({ startedAt }: World, length: number) {
  const rounds = Math.floor((Date.now() - startedAt) / length) + 1;
  return new Date(startedAt + rounds * length).toISOString();
}

/** A deal that somebody has paid for is gone for them, in all its places. */
function openOffers(world: World, me: Person, ...places: OfferRenderType[]) {
  const all = allOffers();
  const paid = world.payments.orders.filter(({ personId, credited }) => personId === me.id && credited);
  const taken = all.filter(({ id }) => paid.some(({ offerId }) => offerId === id)).map(({ title }) => title);
  return all
    .filter(({ render_type, title }) => places.includes(render_type) && !taken.includes(title))
    .map((offer) => ({
      ...offer,
      expiration: offer.valid_for && endOfRound(world, offer.valid_for * 1000),
      viewed: me.offers.viewedIds.includes(offer.id),
    }));
}

const POP_UPS: OfferRenderType[] = [MODAL, BOTTOM_SHEET];

/** For the home screen, and for a customer whose coins don't reach. Nothing takes the place of a deal that was bought. */
export function popUpOffers(world: World, me: Person) {
  const all = allOffers().filter(({ render_type }) => POP_UPS.includes(render_type));
  return openOffers(world, me, ...POP_UPS).filter(
    (offer) => all.filter(({ priority }) => priority > offer.priority).length < me.offers.popUpCount,
  );
}

export const stickyOffers = (world: World, me: Person) => openOffers(world, me, STICKY_BOTTOM_BANNER);

const posters = ['talk', 'safe', 'night'].map((name, id) => ({ id, image: `/pictures/poster/${name}.svg` }));

/** The catalogue's `banners`. */
export function walletBanners(world: World, me: Person) {
  const { version, walletBanners: areShown } = me.offers;
  const data = version === 'v1' ? posters : openOffers(world, me, WALLET_BANNER);
  return { version, data: areShown ? data : [] };
}
