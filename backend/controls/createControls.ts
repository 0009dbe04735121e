import { createCallControls } from '../calls/controls';
import { createChatControls } from '../chat/controls';
import type { Env } from '../http/context';
import { addAppointment } from '../world/appointments';
import { setBlocked } from '../world/blocks';
import { cast, type Who } from '../world/cast';
import { reviewCertificates } from '../world/certificates';
import { createWorld, type WorldOptions } from '../world/createWorld';
import { discipline, type Sanction } from '../world/discipline';
import { addPastCall, type PastCall } from '../world/history';
import { isHost, personWith } from '../world/person';
import type { Ticket, TicketUpdate } from '../world/support';
import { hasPractice } from '../world/therapists';
import type { Appointment } from '../world/therapy';
import { addTicket, update } from '../world/tickets';
import { signIn } from '../world/tokens';
import type { HostPerson, Person, World } from '../world/types';
import { merge, type Changes } from './merge';
import { matches, type Traffic } from './traffic';

/** How many requests a fault meets: one, unless this says otherwise. */
interface Repeat {
  times?: number | 'always';
}

export type Controls = ReturnType<typeof createControls>;

export function createControls(parts: Env['Variables'], traffic: Traffic, options: WorldOptions) {
  const { world, sockets, chatHub, callHub } = parts;
  function person(who: Who): Person {
    const found = personWith(world, typeof who === 'number' ? who : cast[who]?.id);
    if (!found) throw new Error(`There is nobody called ${who}`);
    return found;
  }
  function host(who: Who): HostPerson {
    const found = person(who);
    if (!isHost(found)) throw new Error(`${who} is no host`);
    return found;
  }
  const signInsOf = (who: Who) => world.signIns.filter(({ personId }) => personId === person(who).id);
  const on = (pattern: string, { times = 1 }: Repeat = {}) => ({
    pattern,
    times: times === 'always' ? Infinity : times,
  });

  /** The chat's too. */
  function dropSockets() {
    sockets.drop();
    chatHub.drop();
  }

  return {
    /** Back to the first world. Everybody is signed out. */
    reset: (others?: WorldOptions) => {
      callHub.reset();
      Object.assign(world, createWorld({ ...options, ...others }));
      traffic.mend();
      traffic.requests.length = 0;
      dropSockets();
      sockets.handshakes.length = 0;
    },

    person,
    /** Changes only the fields that are named. The sockets hear of a host's new availability. */
    change: (who: Who, changes: Changes<Person>) => {
      sockets.announcing(person(who), () => merge(person(who), changes));
    },
    changeWorld: (changes: Changes<Omit<World, 'people' | 'signIns' | 'resends' | 'uploads'>>) =>
      merge(world, changes),

    block: (by: Who, of: Who, isBlocked = true) => setBlocked(world, person(by), person(of), isBlocked),

    /** Only the record: nobody pays or becomes busy, and there is no call. */
    addAppointment: (customer: Who, who: Who, differences?: Partial<Appointment>) => {
      const therapist = person(who);
      if (!hasPractice(therapist)) throw new Error(`${who} is no therapist`);
      return addAppointment(world, person(customer), therapist, differences);
    },
    appointment: (id: number) => world.appointments.find((appointment) => appointment.id === id),

    addPastCall: (customer: Who, called: Who, call?: PastCall) =>
      addPastCall(world, person(customer), host(called), call),
    /** A ticket of theirs, without the form; `reference` says which session or payment it is about. */
    addTicket: (who: Who, fields?: Partial<Ticket>) => addTicket(world, person(who), fields),
    /**
     * One more row of the ticket's history, as support writes it. A `status` holds from then on: 8 asks for an
     * attachment.
     */
    answerTicket: (id: number, says: Partial<TicketUpdate> = {}) => {
      const ticket = world.support.tickets.find((candidate) => candidate.id === id);
      if (!ticket) throw new Error(`There is no ticket ${id}`);
      update(ticket, says);
    },

    reviewCertificates: (who: Who, verdict: 'approve' | 'reject') =>
      reviewCertificates(host(who).host.certificates, verdict),
    discipline: (who: Who, sanction: Sanction, seconds?: number) =>
      discipline(person(who), sanction, seconds),

    ...createCallControls(world, callHub, person),
    ...createChatControls(world, chatHub, person),

    /** A token pair, without the login screens. */
    signIn: (who: Who) => signIn(world, person(who)),
    /** The next request meets a 401, and a refresh helps. */
    expireToken: (who: Who) => signInsOf(who).forEach(({ access }) => access.clear()),
    /** The next request meets a 401, and the refresh is refused too. */
    revokeTokens: (who: Who) => {
      for (const { access, refresh } of signInsOf(who)) [access, refresh].forEach((tokens) => tokens.clear());
    },

    /** The request has no effect and gets this answer instead; any status will do, 200 too. */
    fail: (pattern: string, how: Repeat & { status?: number; body?: unknown } = {}) => {
      const { status = 500, body = { message: 'Something went wrong' } } = how;
      traffic.faults.add({ ...on(pattern, how), kind: 'fail', status, body });
    },
    /** The request waits until `mend` lets it go on. */
    hang: (pattern: string, how?: Repeat) => void traffic.faults.add({ ...on(pattern, how), kind: 'hang' }),
    slow: (pattern: string, ms: number, how?: Repeat) =>
      void traffic.faults.add({ ...on(pattern, how), kind: 'slow', ms }),
    /** The request takes effect, but the connection breaks before its answer arrives. */
    lose: (pattern: string, how?: Repeat) => void traffic.faults.add({ ...on(pattern, how), kind: 'lose' }),
    /** The connection breaks, and the request has no effect. */
    cut: (pattern: string, how?: Repeat) => void traffic.faults.add({ ...on(pattern, how), kind: 'cut' }),
    /** Takes back the faults of this pattern, or all, and lets hanging requests go on. */
    mend: traffic.mend,

    /** Oldest first, without preflights, pictures and the app's own files. */
    requests: (pattern?: string) =>
      traffic.requests.filter((request) => !pattern || matches(pattern, request)),

    /** Sends a frame to every open socket and leaves the world as it is. */
    push: (message: object | string) => sockets.push(message),
    dropSockets,
    /** Every attempt to connect, oldest first. */
    handshakes: () => sockets.handshakes.map((handshake) => ({ ...handshake })),
    openSockets: () => sockets.handshakes.filter(({ isOpen }) => isOpen),
  };
}
