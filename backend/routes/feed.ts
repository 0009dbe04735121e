import { answer, createRoutes, queryNumbers, refuse, signedIn } from '../http/context';
import { byAvailability, isAvailable } from '../world/availability';
import { blockedStatus } from '../world/blocks';
import { interests, pick } from '../world/catalogue';
import { isApproved } from '../world/certificates';
import { isHost, isTherapist, languagesOf, personWith, streamIdOf } from '../world/person';
import type { HostPerson, Session } from '../world/types';

export const feed = createRoutes()
  .get('/mivo/experts/feed/', signedIn, (c) => {
    const { world, me } = c.var;
    const excluded = new Set(queryNumbers(c, 'exclude_experts'));

    // The exclusions do the paging: an offset by page on top of them would skip hosts.
    const hosts = world.people
      .filter(isHost)
      .filter(
        (person) =>
          !isTherapist(person) && !excluded.has(person.id) && blockedStatus(world, me, person) === -1,
      )
      .sort(byAvailability(queryNumbers(c, 'preferred_languages')))
      .slice(0, world.settings.feedPageSize);

    return answer(c, {
      results: hosts.map(feedCard),
      page_size: world.settings.feedPageSize,
      metadata: {
        is_dual_currency_enabled: world.exchangeRate.enable_dual_currency,
        analytics_properties: { feed_cohort: me.wallet.recharge_count > 0 ? 'paying' : 'new' },
      },
    });
  })
  .get('/experts/experts/:id', signedIn, (c) => {
    const host = personWith(c.var.world, Number(c.req.param('id')));
    if (!host || !isHost(host)) refuse(404, 'No such host');
    return answer(c, feedCard(host));
  });

export const feedCard = ({ host, ...person }: HostPerson) => ({
  id: person.id,
  name: person.name,
  age: person.dob && new Date().getFullYear() - Number(person.dob.slice(-4)),
  description: person.description ?? '',
  profile_pic: person.profile_pic,
  preferred_languages: languagesOf(person),
  interests: pick(interests, person.interestIds),
  certificates_info: host.certificates.some(isApproved) ? { badge: { url: '/pictures/badge.svg' } } : null,
  is_available: isAvailable(host),
  is_busy: host.is_busy,
  busy_till: host.busy_till,
  is_chat_enabled: host.is_chat_enabled,
  stream_id: streamIdOf(person),
  sessions: { audio: offered(host.sessions.audio), video: offered(host.sessions.video) },
});

/** A card has both media, also that of a host who offers only one. New customers see both prices. */
const offered = (session: Session | undefined) =>
  session ?? { is_available: false, coins_per_minute: 30, diamonds_per_minute: 6 };
