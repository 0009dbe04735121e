/*
 * Builds hosts with prices, sessions and earnings, either one at a time or as a crowd for the
 * feed. The crowd takes its texts from a fixed list and derives ids, prices and availability from
 * each host's index, not from chance. A given position therefore keeps the same state from run to
 * run, while times such as the end of a busy spell move with the clock.
 */
import { face } from './catalogue';
import { diploma } from './certificates';
import { createEarnings } from './payouts';
import { createPerson } from './person';
import { bornYearsAgo, minutesFromNow } from './times';
import type { Host, HostPerson, Person } from './types';

/** A host who is online for audio and video. */
export function createHost(
  own: Pick<Person, 'id' | 'name' | 'mobile_no'> & Partial<Omit<Person, 'host'>>,
  {
    coins = 10,
    isCertified = false,
    ...differences
  }: Partial<Host> & {
    coins?: number;
    isCertified?: boolean;
  } = {},
): HostPerson {
  // Session ids are the host's id times ten plus 1 or 2, so they don't collide between hosts: host
  // 101 gets 1011 and 1012. A price of 10 coins gives 2 diamonds for audio, and the tripled video
  // price of 30 gives 6.
  const session = (id: number, price: number) => ({
    id,
    is_available: true,
    coins_per_minute: price,
    diamonds_per_minute: price / 5,
  });
  // `differences` comes last and replaces whole fields: passing `sessions` drops both default
  // sessions instead of merging with them. `coins` and `isCertified` are taken out beforehand, so
  // they never become fields of the host.
  const host: Host = {
    ...createEarnings(own),
    sessions: { audio: session(own.id * 10 + 1, coins), video: session(own.id * 10 + 2, coins * 3) },
    is_busy: false,
    busy_till: null,
    is_chat_enabled: true,
    certificates: isCertified ? [diploma(own.id)] : [],
    ratings: { average_rating: 4.7 },
    tier: { id: 2, title: 'Gold', icon_url: '/pictures/tier.svg', audio_price: 3, video_price: 9 },
    ...differences,
  };
  // `own` can override the two defaults before it, but not `host`. Setting `host` again on the
  // result keeps it the very object built above.
  return { ...createPerson({ user_type: 1, is_profile_name_updated: true, ...own, host }), host };
}

/**
 * Changes the sessions in place and leaves chat and the busy state alone. A person without a host
 * part is left unchanged.
 */
export function goOffline({ host }: Person) {
  for (const session of Object.values(host?.sessions ?? {})) session.is_available = false;
}

/**
 * The last string is the description. A character's position in the list decides its id and,
 * through the index rules in createCrowd, its price and availability, so inserting one in the
 * middle shifts all that follow.
 */
type Character = [name: string, gender: 0 | 1, age: number, languages: number[], interests: number[], string];

// prettier-ignore
const characters: Character[] = [
  ['Ananya', 1, 26, [1, 2], [1, 4, 8], 'Chai, old songs and long talks. Tell me what kept you up last night.'],
  ['Rohan', 0, 29, [1, 2, 8], [2, 11, 12], 'I changed careers twice. If you feel stuck, let us think aloud together.'],
  ['Kavya', 1, 24, [5, 1, 2], [9, 5, 7], 'Exams, friends, family pressure: I have been there, and I never judge.'],
  ['Ishita', 1, 31, [7, 1], [6, 1, 11, 3], 'Hearts mend slowly. I will sit with you for as long as it takes.'],
  ['Vikram', 0, 34, [1], [3, 4], 'A calm voice after a loud day. I listen more than I talk.'],
  ['Divya', 1, 27, [3, 2], [8, 10, 5], 'Carnatic singer by morning, good listener by night.'],
  ['Sneha', 1, 25, [8, 1], [7, 5, 1], 'Bring your bad day. We will find something in it to laugh about.'],
  ['Imran', 0, 28, [1, 2], [6, 8, 10], 'Poetry helped me through a hard year. Maybe a talk can help you.'],
  ['Lakshmi', 1, 38, [4, 3, 2], [3, 1, 4], 'Mother of two and everybody’s elder sister. Nothing shocks me.'],
  ['Simran', 1, 23, [1, 2], [10, 7, 11], 'New city, no friends yet? I moved four times. Say hello!'],
  ['Karthik', 0, 30, [3, 2], [12, 2, 7], 'Cricket, cinema or a difficult boss: pick one and we will begin there.'],
  ['Pooja', 1, 29, [1], [4, 3, 1, 11, 5, 8], 'No advice unless you ask for it. Just somebody who really listens to you, whatever the hour and however small the worry seems.'],
  ['Anjali', 1, 33, [6, 2, 1], [2, 4], 'Ten years as a nurse taught me that being heard is half the cure.'],
  ['Aditya', 0, 26, [1, 7], [9, 2, 11], 'Failed an entrance exam, and life went on rather well. Ask me how.'],
  ['Zoya', 1, 27, [1, 2], [1, 6], 'For the things that you cannot say at home.'],
  ['Nandini', 1, 35, [5, 4], [3, 11], 'Teacher, gardener, patient by nature. Take your time.'],
  ['Harpreet', 0, 32, [1, 2], [10, 5, 8], 'Long drives made me a good companion. Where shall we start?'],
  ['Riya', 1, 22, [7, 2, 1], [9, 7, 8], 'An overthinker in recovery. Let us untangle it, one knot at a time.'],
  ['Swathi', 1, 28, [4, 2], [2, 4, 10], 'Deadlines and night shifts: I know the feeling. Breathe, then talk.'],
  ['Nikhil', 0, 27, [6, 2], [5, 12, 6], 'Men need to talk too. Start anywhere.'],
  ['Tanvi', 1, 30, [8, 1, 2], [11, 2], 'Practise that hard conversation with me first.'],
  ['Farah', 1, 36, [1, 2], [3, 1, 4], 'Marriage, in-laws, finding time for yourself. I understand.'],
  ['Revathi', 1, 41, [3, 6], [3, 8], 'A warm word and a little perspective, whenever you need them.'],
];

/** The hosts who fill the feed. Beyond the written characters, they come again with other faces. */
export const createCrowd = (count: number) =>
  Array.from({ length: count }, (_, index) => {
    const [name, gender, age, languageIds, interestIds, description] = characters[index % characters.length]!;
    // With 23 characters, index 23 starts round 1: it is "Ananya 2" with id 124.
    const round = Math.floor(index / characters.length);
    const id = 101 + index;
    // The id lists are copied, so that hosts made from the same character don't share arrays.
    // Prices repeat every four hosts, every third host is certified, and chat is off at index 4,
    // 10, 16 and so on.
    const person = createHost(
      {
        id,
        name: round === 0 ? name : `${name} ${round + 1}`,
        mobile_no: `+9180000${String(id).padStart(5, '0')}`,
        gender,
        dob: bornYearsAgo(age),
        description,
        profile_pic: face(gender, id),
        languageIds: [...languageIds],
        interestIds: [...interestIds],
      },
      { coins: [10, 15, 10, 20][index % 4], isCertified: index % 3 === 0, is_chat_enabled: index % 6 !== 4 },
    );
    const { host } = person;
    // As the list has 23 characters, the second rule hits the same one, index 21, in every round.
    const isOffline = index % 8 === 7 || index % 23 === 21;
    // The audio and video rules are independent, so some hosts lose just one kind: index 10 has no
    // audio, index 4 no video. At index 32 both rules meet, and the host is unreachable for calls
    // without being `isOffline`.
    if (isOffline || index % 11 === 10) host.sessions.audio!.is_available = false;
    if (isOffline || index % 7 === 4) host.sessions.video!.is_available = false;
    // Busy for another 6 to 14 minutes: index 3 gets 9, index 11 gets 8.
    if (index % 8 === 3) Object.assign(host, { is_busy: true, busy_till: minutesFromNow(6 + (index % 9)) });
    return person;
  });
