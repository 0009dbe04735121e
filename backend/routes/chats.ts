import { answer, createRoutes, readBody, refuse, signedIn } from '../http/context';
import { userProfile } from '../world/person';

export const chats = createRoutes()
  .post('/users/stream-token/', signedIn, (c) => answer(c, { token: userProfile(c.var.me).stream_token }))
  .post('/chats/chats/create/', signedIn, async (c) => {
    const { world, me } = c.var;
    const { other_user_id } = await readBody(c);
    const other = world.people.find(({ user_id }) => user_id === Number(other_user_id));
    if (!other || other === me) refuse(404, 'No such person');
    if (other.host?.is_chat_enabled === false) refuse(403, `${other.name} does not take chats`);
    const members = [me.user_id, other.user_id].sort((a, b) => a - b);
    return answer(c, { channel_id: `chat-${members.join('-')}` });
  });
