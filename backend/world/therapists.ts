import { interests, pick } from './catalogue';
import { createHost } from './hosts';
import { languagesOf, streamIdOf } from './person';
import { designations, type Practice } from './therapy';
import { bornYearsAgo, minutesFromNow } from './times';
import type { HostPerson, Person } from './types';

export type Therapist = HostPerson & { practice: Practice };

export const hasPractice = (person: Person): person is Therapist =>
  person.host !== null && person.practice !== null;

/** A therapist who is online. Sessions are by video only. */
export function createTherapist(
  own: Pick<Person, 'id' | 'name' | 'mobile_no'> & { gender: 0 | 1 } & Partial<Omit<Person, 'host'>>,
  look: number,
  practice: Practice,
): Therapist {
  const profile_pic = `/pictures/portrait/${own.gender === 0 ? 'male' : 'female'}-${look}.svg`;
  const person = createHost({ ...own, user_type: 2, profile_pic }, { isCertified: true, balance: 6200 });
  delete person.host.sessions.audio;
  return { ...person, practice };
}

/** The colleagues of the cast's therapist: two who are free, one who is busy and one who is offline. */
export function createColleagues(): Therapist[] {
  const colleague = (id: number, name: string, gender: 0 | 1, age: number, languageIds: number[]) => ({
    id,
    mobile_no: `+9190000000${id}`,
    name,
    gender,
    dob: bornYearsAgo(age),
    languageIds,
    interestIds: [4, 3],
  });

  const iyer = createTherapist(
    {
      ...colleague(61, 'Dr Iyer', 0, 47, [2, 3, 1]),
      description:
        'For eighteen years I have sat with people whose minds would not let them rest. We begin with what troubles you today, find out together what keeps it going, and try small changes that fit your life. You set the pace.',
    },
    74,
    {
      designation: 'Clinical Psychologist',
      experience: 18,
      education: 'M.Phil. Clinical Psychology',
      specializations: ['Depression', 'Sleep', 'Trauma', 'Panic attacks', 'Addiction'],
      licence: 'Licensed clinical psychologist',
      minutes: 45,
      coins: 600,
    },
  );
  const menon = createTherapist(
    {
      ...colleague(62, 'Asha Menon', 1, 33, [6, 2]),
      description: 'Couples, families, and the conversations that keep being put off.',
    },
    67,
    {
      designation: 'Psychotherapist',
      experience: 6.5,
      education: 'M.Sc. Psychology',
      specializations: ['Relationships', 'Self-esteem'],
      licence: null,
      minutes: 30,
      coins: 250,
    },
  );
  const bose = createTherapist(
    {
      ...colleague(63, 'Dr Bose', 1, 39, [7, 1, 2]),
      description: 'When work has taken all you had, we look for what gives something back.',
    },
    80,
    {
      designation: 'Clinical Psychologist',
      experience: 11,
      education: 'Ph.D. Clinical Psychology',
      specializations: ['Burnout', 'Anxiety'],
      licence: 'Licensed clinical psychologist',
      minutes: 30,
      coins: 400,
    },
  );
  const gill = createTherapist(
    { ...colleague(64, 'Manav Gill', 0, 30, [1]), description: 'Mostly students, and their parents.' },
    71,
    {
      designation: 'Counselling Psychologist',
      experience: 4,
      education: 'M.A. Applied Psychology',
      specializations: ['Exam stress', 'Career'],
      licence: null,
      minutes: 30,
      coins: 200,
    },
  );
  Object.assign(bose.host, { is_busy: true, busy_till: minutesFromNow(25) });
  gill.host.sessions.video!.is_available = false;
  return [iyer, menon, bose, gill];
}

/** The id by which appointments are booked. Never the host's id, so that mixing the two up shows. */
export const therapistIdOf = (person: Person) => person.id + 900;

/** A therapist as the feed, an appointment and a past session carry them. */
export function therapistProfile(person: Therapist) {
  const { host, practice } = person;
  const is_available = host.sessions.video?.is_available ?? false;
  return {
    id: therapistIdOf(person),
    expert_profile_id: person.id,
    stream_id: streamIdOf(person),
    name: person.name,
    profile_pic: person.profile_pic,
    designation: {
      name: practice.designation,
      image_url: '/pictures/badge.svg',
      lottie_url: '/pictures/designation.json',
      description: designations[practice.designation],
    },
    experience: practice.experience,
    education: practice.education,
    description: person.description ?? '',
    preferred_languages: languagesOf(person),
    interests: pick(interests, person.interestIds),
    specializations: practice.specializations.map((title) => ({ title })),
    certification_info: practice.licence && {
      logo: '/pictures/institute.svg',
      title: practice.licence,
      subtitle: 'Council of Mental Health Practice',
    },
    slot_duration_mins: practice.minutes,
    sessions: {
      video: {
        is_available,
        coins_per_session: practice.coins,
        diamonds_per_session: practice.coins / 5,
        customer_price_per_session: Math.round(practice.coins * 1.25),
        coins_per_minute: practice.coins / practice.minutes,
        diamonds_per_minute: practice.coins / 5 / practice.minutes,
      },
    },
    is_busy: host.is_busy,
    busy_till: host.busy_till,
    is_active: is_available,
  };
}
