import { chatService } from '../chat/service';
import { account } from './account';
import { appointments } from './appointments';
import { attribution } from './attribution';
import { blocks } from './blocks';
import { bookings } from './bookings';
import { certificates } from './certificates';
import { chats } from './chats';
import { configuration } from './configuration';
import { feed } from './feed';
import { feedbacks } from './feedbacks';
import { fundAccounts } from './fundAccounts';
import { history } from './history';
import { hosts } from './hosts';
import { kyc } from './kyc';
import { login } from './login';
import { offers } from './offers';
import { onboarding } from './onboarding';
import { outside } from './outside';
import { passbook } from './passbook';
import { payments } from './payments';
import { payouts } from './payouts';
import { profile } from './profile';
import { questionnaires } from './questionnaires';
import { supportAnswers } from './support/answers';
import { supportLists } from './support/lists';
import { supportTickets } from './support/tickets';
import { uploads } from './uploads';
import { wallet } from './wallet';

/** The first match answers: `feed` stands before `hosts`, whose "/mivo/experts/:id/" would take its path. */
export const routes = [
  account,
  appointments,
  attribution,
  blocks,
  bookings,
  certificates,
  chats,
  chatService,
  configuration,
  feed,
  feedbacks,
  fundAccounts,
  history,
  hosts,
  kyc,
  login,
  offers,
  onboarding,
  outside,
  passbook,
  payments,
  payouts,
  profile,
  questionnaires,
  supportAnswers,
  supportLists,
  supportTickets,
  uploads,
  wallet,
];
