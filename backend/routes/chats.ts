import { randomUUID } from 'node:crypto';
import { channelBetween, channelsOf, peerOf } from '../chat/channels';
import { messagesRemaining } from '../chat/charging';
import { answer, createRoutes, readBody, refuse, requireOther, signedIn } from '../http/context';
import { blockedStatus } from '../world/blocks';
import { userProfile } from '../world/person';

export const chats = createRoutes()
  .post('/users/stream-token/', signedIn, (c) => answer(c, { token: userProfile(c.var.me).stream_token }))
  .post('/chats/chats/create/', signedIn, async (c) => {
    const { world, me } = c.var;
    const { other_user_id } = await readBody(c);
    const other = requireOther(c.var, other_user_id);
    if (other.host?.is_chat_enabled === false) refuse(403, `${other.name} does not take chats`);
    return answer(c, { channel_id: channelBetween(world, me, other).channel_id });
  })
  .post('/chats/token', signedIn, (c) => {
    const token = `chat-${randomUUID()}`;
    c.var.world.chat.tokens.set(token, c.var.me.id);
    return answer(c, { token });
  })
  .get('/chats/chats/config/', signedIn, (c) => {
    const { world, me } = c.var;
    const { banned: _banned, ...settings } = me.chat;
    return answer(c, {
      ...settings,
      messages_remaining_count: messagesRemaining(me),
      is_dual_currency_enabled: world.exchangeRate.enable_dual_currency,
    });
  })
  .get('/chats/chats/list/', signedIn, (c) => {
    const { world, me } = c.var;
    const entries = channelsOf(world, me).map((channel) => ({
      id: channel.id,
      channel_id: channel.channel_id,
      is_blocked: blockedStatus(world, me, peerOf(world, channel, me)),
    }));
    return answer(c, entries);
  });
