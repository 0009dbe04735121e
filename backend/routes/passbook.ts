import { answer, createRoutes, refuse, requireHost, signedIn } from '../http/context';
import { pageOf } from '../http/pages';
import { passbookOf } from '../world/passbook';
import { isHost } from '../world/person';

export const passbook = createRoutes()
  .get('/wallets/passbook/experts/', signedIn, (c) =>
    answer(c, pageOf(c, passbookOf(c.var.world, requireHost(c.var.me)))),
  )
  .get('/wallets/passbook/v2/customers/', signedIn, (c) => {
    if (isHost(c.var.me)) refuse(403, 'Only for customers');
    return answer(c, pageOf(c, passbookOf(c.var.world, c.var.me)));
  });
