import type { News, Room, RoomName, Step } from '@/platform/kits/videoService/hub/frames';
import { interests, languages, pick } from '../world/catalogue';
import { personWithStreamId } from '../world/person';
import type { World } from '../world/types';

export function createRoom(
  name: RoomName,
  creator: string,
  world: World,
  { memberIds, custom, ringMs }: Extract<Step, { step: 'ring' }>,
): Room {
  if (!memberIds.includes(creator)) throw new Error('The caller must be a member');
  const members = memberIds.map((userId) => {
    const person = personWithStreamId(world, userId);
    if (!person) throw new Error(`There is no user ${userId}`);
    const namesOf = (entries: { name: string }[]) => entries.map((entry) => entry.name);
    const about = {
      interests: namesOf(pick(interests, person.interestIds)),
      preferred_languages: namesOf(pick(languages, person.languageIds ?? [])),
    };
    return { userId, name: person.name, image: person.profile_pic ?? '', custom: about };
  });
  return {
    type: name.type,
    id: name.id,
    creator,
    members,
    custom,
    ringMs,
    hasPictures: name.type === 'default',
    rights: ['send-audio', 'send-video'],
    yes: [],
    no: [],
    seats: [],
    isOver: false,
  };
}

export const isUnanswered = ({ yes, no, isOver }: Room) => yes.length + no.length === 0 && !isOver;
export const isMember = (room: Room, id: string) => room.members.some(({ userId }) => userId === id);

export type RoomStep = Exclude<Step, { step: 'signal' }>;

let seatsTaken = 0;
let lastSaidAt = 0;

/** No two events have the same time. */
const timeToSay = () => new Date((lastSaidAt = Math.max(Date.now(), lastSaidAt + 1))).toISOString();

/** Changes the room as a member's step says, and announces each change while the room is just so. */
export function takeStep(room: Room, by: string, step: RoomStep, announce: (news?: News) => void) {
  const own = room.seats.find(({ userId }) => userId === by);
  const others = room.seats.filter((seat) => seat !== own);
  if (room.isOver) {
    if (step.step === 'join' || step.step === 'sendCustomEvent') throw new Error('The call is over');
    return;
  }

  switch (step.step) {
    case 'join':
      if (room.yes.length === 0 && room.no.length > 0) throw new Error('The call no longer rings');
      if (by !== room.creator && !room.yes.includes(by)) {
        room.yes.push(by);
        announce({ what: 'yes', by });
      }
      room.seats = [...others, { userId: by, seat: ++seatsTaken, showsPicture: step.showsPicture }];
      return announce({ what: 'came', by });
    case 'showPicture':
      if (own) own.showsPicture = step.showsPicture;
      return announce();
    case 'leave':
      room.seats = others;
      return own && announce({ what: 'went', by });
    case 'reject':
      if (room.no.includes(by)) return;
      room.no.push(by);
      return announce({ what: 'no', by, why: step.why });
    case 'end':
      Object.assign(room, { isOver: true, seats: [] });
      return announce({ what: 'over', by });
    case 'updateCustom':
      room.custom = step.custom;
      return announce();
    case 'sendCustomEvent':
      return announce({ what: 'said', at: timeToSay(), by, custom: step.custom });
    case 'ring':
    case 'look':
      return announce();
  }
}
