import {
  transformTherapistCardItem,
  type TherapistCardItem,
  type TherapistProfile,
} from './therapistRecords';

const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
const video = (is_available: boolean) => ({ sessions: { video: { is_available } } });

test.each<[string, Partial<Record<keyof TherapistProfile, unknown>>, Partial<TherapistCardItem>]>([
  [
    'nothing but an id',
    {},
    {
      id: '17',
      name: '',
      experienceLabel: '',
      sessionDurationLabel: '30 mins',
      coinsLabel: '0',
      pricePerSession: undefined,
      availabilityStatus: 'unavailable',
    },
  ],
  ['years are rounded down', { experience: 4.7 }, { experienceLabel: '4+ Years Experience' }],
  ['no years are years too', { experience: 0 }, { experienceLabel: '0+ Years Experience' }],
  ['busy beats online', { is_busy: true, ...video(true) }, { availabilityStatus: 'busy' }],
  ['offline', { is_busy: false, ...video(false) }, { availabilityStatus: 'unavailable' }],
  ['online', video(true), { availabilityStatus: 'available' }],
  ['a wait is rounded up', { busy_till: inSeconds(90) }, { busyWaitLabel: 'Busy, wait 2 mins' }],
  ['a wait that is over', { busy_till: inSeconds(-5) }, { busyWaitLabel: undefined }],
  ['a wait that is no time', { busy_till: 'soon' }, { busyWaitLabel: undefined }],
  [
    'prices as texts',
    { sessions: { video: { coins_per_session: '120.00', customer_price_per_session: 0 } } },
    { coinsRequired: 120, coinsLabel: '120', pricePerSession: 0 },
  ],
  [
    'lists with holes, and what is no list',
    { specializations: [null, { title: 'Grief' }, {}], preferred_languages: 'Hindi' },
    { specializations: ['Grief'], languages: [], languagesLabel: '' },
  ],
])('a card: %s', (_, sent, expected) => {
  expect(transformTherapistCardItem({ id: 17, ...sent } as TherapistProfile)).toMatchObject(expected);
});
