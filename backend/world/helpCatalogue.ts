import { FeedbackChoiceType, IssueType } from '@/constants/enums';
import { isHost } from './person';
import type { Person } from './types';

interface Issue {
  issue_id: number;
  title: string;
  type: number;
  answer: string;
  media: { media_url: string; thumb_url: string; title: string }[];
  feedback_type: number;
}

const { STATIC, DYNAMIC } = IssueType;
const { FEEDBACK_ONLY, RAISE_COMPLAINT_ONLY, BOTH } = FeedbackChoiceType;

const issue = (
  issue_id: number,
  title: string,
  answer: string,
  { type = STATIC, feedback_type = BOTH, media = [] }: Partial<Issue> = {},
): Issue => ({ issue_id, title, type, answer, media, feedback_type });

const steps = (lines: string[]) => `<ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`;

/** Each list of sessions or payments leads to one of these, which it finds by its title. */
export const issueCategories = [
  {
    id: 1,
    title: 'Recent Sessions',
    subtitle: 'Calls of the last weeks',
    icon: { name: 'PhoneCall', color: '#FF9E44' },
    issues: [
      issue(101, 'The call was cut off', '<p>Only the seconds that you were connected are paid for.</p>', {
        type: DYNAMIC,
      }),
      issue(
        102,
        'I could not hear the other person',
        '<p>Check the volume and the headset, then call again.</p>',
      ),
      issue(
        103,
        'The other person was rude',
        '<p>We are sorry. Tell us what happened, and we will look into it.</p>',
        {
          feedback_type: RAISE_COMPLAINT_ONLY,
        },
      ),
    ],
  },
  {
    id: 2,
    title: 'Recent Chats',
    subtitle: 'Messages of the last weeks',
    icon: { name: 'ChatCircleDots', color: '#37BB34' },
    issues: [
      issue(201, 'I got no reply', '<p>Some buddies answer between two calls. Give them an hour.</p>'),
      issue(202, 'I was charged for a message twice', '<p>Each message is charged once.</p>', {
        type: DYNAMIC,
      }),
    ],
  },
  {
    id: 3,
    title: 'Recent Payments',
    subtitle: 'Money that came in or went out',
    icon: { name: 'Wallet', color: '#8AB4F8' },
    issues: [
      issue(301, 'The amount is wrong', '<p>Compare it with the passbook, which lists every payment.</p>', {
        type: DYNAMIC,
      }),
      issue(302, 'My coins have not arrived', '<p>A bank may take up to an hour to confirm a payment.</p>', {
        type: DYNAMIC,
      }),
      issue(303, 'I need an invoice', '<p>Tell us which payment it is for.</p>', {
        feedback_type: RAISE_COMPLAINT_ONLY,
      }),
    ],
  },
];

const firstCall = issue(
  401,
  'How do I make my first call?',
  '<p>Choose somebody who is <b>online</b>, and tap the phone or the camera on their card.</p>' +
    steps([
      'The card tells the price of a minute.',
      'You pay from the moment when the other person accepts.',
      'The clock on the call shows how long your coins last.',
    ]) +
    '<p>Nobody sees your number, and nobody learns your name unless you tell it.</p>' +
    '<p>If the line is bad, hang up and call again: you pay only for the time that you were connected.</p>'.repeat(
      4,
    ) +
    '<p>More about staying safe stands in <a href="/outside/page/safety">our guidelines</a>.</p>',
  {
    media: [
      {
        media_url: '/pictures/help/answer.webm',
        thumb_url: '/pictures/help/answer.svg',
        title: 'Coins in three steps',
      },
    ],
  },
);

const safety = {
  title: 'Your safety',
  issues: [
    issue(405, 'Who can see my number?', '<p>Nobody. Calls go through the app.</p>', {
      feedback_type: FEEDBACK_ONLY,
    }),
    issue(406, 'How do I report somebody?', '<p>Open the menu beside the call in your list of calls.</p>', {
      type: DYNAMIC,
    }),
  ],
};

const customersHelp = [
  {
    title: 'Calls and chats',
    issues: [
      firstCall,
      issue(
        402,
        'What does a minute cost?',
        '<p>The price stands on each card, and again before you call.</p>',
      ),
    ],
  },
  {
    title: 'Coins and payments',
    issues: [
      issue(403, 'How do I buy coins?', '<p>Open the wallet, choose a package and pay as you like.</p>'),
      issue(404, 'Do coins expire?', '<p>No. They stay until you use them.</p>', {
        feedback_type: FEEDBACK_ONLY,
      }),
    ],
  },
  safety,
];

const hostsHelp = [
  {
    title: 'Calls and chats',
    issues: [
      issue(
        407,
        'When can customers call me?',
        '<p>While a switch on your home screen is on, and you are not in a call.</p>',
      ),
    ],
  },
  {
    title: 'Earnings',
    issues: [
      issue(
        408,
        'How do I withdraw my earnings?',
        '<p>Tap your balance, and choose an amount. Before the first time, we verify who you are.</p>',
      ),
    ],
  },
  safety,
];

export const quickHelpFor = (person: Person) => (isHost(person) ? hostsHelp : customersHelp);

/** Each once: some help is for both. */
export const allIssues = [...new Set([...issueCategories, ...customersHelp, ...hostsHelp])].flatMap(
  ({ issues }) => issues,
);
