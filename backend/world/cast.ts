import { face } from './catalogue';
import { pastActions } from './discipline';
import { createHost } from './hosts';
import { newKyc, PAN } from './kyc';
import { createWallet } from './payments';
import { createNewCustomer, createPerson } from './person';
import { createTherapist } from './therapists';
import { bornYearsAgo } from './times';
import type { Person } from './types';

/** The people whom tests and newcomers sign in as. */
export const cast = {
  newCustomer: { id: 1, mobile: '9000000001', purpose: 'new customer: onboarding, then every pop-up' },
  customer: { id: 2, mobile: '9000000002', purpose: 'returning customer with languages and 240 coins' },
  neverRecharged: { id: 3, mobile: '9000000003', purpose: 'customer who never recharged' },
  host: { id: 4, mobile: '9000000004', purpose: 'host with audio and video' },
  audioHost: {
    id: 5,
    mobile: '9000000005',
    purpose: `host with audio only, whose identity is not verified yet: the PAN ${PAN} passes`,
  },
  therapist: { id: 6, mobile: '9000000006', purpose: 'therapist' },
  chatOff: { id: 7, mobile: '9000000007', purpose: 'customer with chat off' },
  inTherapy: { id: 8, mobile: '9000000008', purpose: 'customer who sees therapists, with 900 coins' },
};
type Role = keyof typeof cast;

/** One of them, or anybody's profile id. */
export type Who = Role | number;

export function createCast(): Person[] {
  const identity = (role: Role) => ({ id: cast[role].id, mobile_no: `+91${cast[role].mobile}` });
  const avatar = (gender: 0 | 1, id: number) => ({ gender, avatar_id: id, profile_pic: face(gender, id) });

  const customer = createPerson({
    ...identity('customer'),
    ...avatar(0, 5),
    name: 'Arjun',
    dob: bornYearsAgo(28),
    languageIds: [1, 2],
    interestIds: [2, 8],
  });
  const neverRecharged = createPerson({
    ...identity('neverRecharged'),
    ...avatar(1, 20),
    name: 'Neha',
    interestIds: [5],
    wallet: createWallet(60, 0),
  });
  const chatOff = createPerson({ ...identity('chatOff'), ...avatar(0, 8), name: 'Kabir', interestIds: [12] });
  Object.assign(chatOff.startUp, { is_chat_enabled: false, initialize_chat_sdk: false });
  chatOff.disciplinaryActions = pastActions();

  const host = createHost(
    {
      ...identity('host'),
      name: 'Priya',
      gender: 1,
      dob: bornYearsAgo(27),
      description: 'Whatever is on your mind, big or small, you can say it here.',
      profile_pic: face(1, 60),
      languageIds: [1, 2],
      interestIds: [1, 4, 7],
    },
    { isCertified: true },
  );
  const audioHost = createHost({
    ...identity('audioHost'),
    name: 'Meera',
    gender: 1,
    dob: bornYearsAgo(32),
    description: 'No camera, no hurry. Only a friendly voice at the other end.',
    profile_pic: face(1, 61),
    languageIds: [1, 8],
    interestIds: [3, 8],
  });
  Object.assign(audioHost.host, { kyc: newKyc({ version: 'v2' }), fundAccounts: [] });
  delete audioHost.host.sessions.video;

  const therapist = createTherapist(
    {
      ...identity('therapist'),
      name: 'Dr Sharma',
      gender: 1,
      dob: bornYearsAgo(42),
      description: 'Counselling psychologist. Twelve years of work with anxiety and grief.',
      languageIds: [1, 2],
      interestIds: [4, 1],
    },
    63,
    {
      designation: 'Counselling Psychologist',
      experience: 12,
      education: 'M.A. Counselling Psychology',
      specializations: ['Anxiety', 'Grief', 'Stress'],
      licence: 'Registered counsellor',
      minutes: 30,
      coins: 300,
    },
  );
  const inTherapy = createPerson({
    ...identity('inTherapy'),
    ...avatar(1, 23),
    name: 'Tara',
    languageIds: [1, 2],
    wallet: createWallet(900, 4),
  });
  inTherapy.startUp.therapist_config.is_enabled = true;

  const newCustomer = createNewCustomer(cast.newCustomer.id, identity('newCustomer').mobile_no);
  return [newCustomer, customer, neverRecharged, host, audioHost, therapist, chatOff, inTherapy];
}
